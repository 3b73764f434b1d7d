import { filled, flag, integer, oneOf, Refusal, record } from '../http/shape.ts';
import type { World } from '../world.ts';
import { type AccountRow, findAccount, studentsOf, unionIdOf } from './accounts.ts';
import { type Routes, route } from './routes.ts';

/** Who a code of WeChat belongs to; see `platform/wechat.web.ts`. */
const ownerOf = (code: string) => code.replace(/^(qr|app)-code-/, '');

/** How a WeChat looks that has no account yet. */
const NEW_WECHAT = { nick: '家长', avatar: '' };

/** A parent's WeChat for an account that was opened with Apple, and the end of an account. */
export function bindingRoutes(world: World): Routes {
  const { sql } = world.store;
  const reply = ({ accId, defaultStudentID, unionId, appleId }: AccountRow) => ({
    accId,
    defaultStudentID,
    unionId,
    appleId,
    students: studentsOf(world, accId),
  });
  const profile = ({ unionId, nick, avatar }: AccountRow) => ({ unionId, nick, avatar });

  return {
    'GET /api/user/getAccountByCode': route(record({ code: filled }), ({ code }) => {
      const owner = ownerOf(code);
      const account = findAccount(world, owner, 'wechat');
      if (!account) return { weixin: { unionId: unionIdOf(owner), ...NEW_WECHAT } };
      return { account: reply(account), weixin: profile(account) };
    }),

    'POST /api/user/bindAppleIdWithUnionId': route(
      record({ appleId: filled, bindUnionId: filled, mergeAccount: flag }),
      ({ appleId, bindUnionId, mergeAccount }, { accId }) => {
        const isOwn = sql.get`select 1 from account where accId = ${accId} and appleId = ${appleId}`;
        if (!isOwn) throw new Refusal('appleId: not that of this account', 403);
        const older = sql.get`
          select * from account where unionId = ${bindUnionId} and accId <> ${accId}` as unknown as
          | AccountRow
          | undefined;
        world.store.transaction(() => {
          if (older && mergeAccount) {
            sql.run`delete from account where accId = ${accId}`;
            sql.run`update account set appleId = ${appleId} where accId = ${older.accId}`;
            // The app still sends the token of the account that is gone: it counts for the older one from now on.
            sql.run`insert into mergedAccount values (${accId}, ${older.accId})`;
          } else {
            if (older) sql.run`delete from account where accId = ${older.accId}`;
            const { nick, avatar } = older ?? NEW_WECHAT;
            sql.run`
              update account set unionId = ${bindUnionId}, nick = ${nick}, avatar = ${avatar}
              where accId = ${accId}`;
          }
        });
        const account = sql.get`
          select * from account where unionId = ${bindUnionId}` as unknown as AccountRow;
        return { account: reply(account), weixin: profile(account) };
      },
    ),

    'POST /api/user/deregisterAccount': route(
      record({ accId: integer, type: oneOf('apple', 'weixin') }),
      ({ accId }, caller) => {
        if (accId !== caller.accId) throw new Refusal(`accId: signed in is ${caller.accId}`, 403);
        return Number(sql.run`delete from account where accId = ${accId}`.changes);
      },
    ),
  };
}
