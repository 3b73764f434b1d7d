import { createHash } from 'node:crypto';
import { integer, optional, Refusal, string } from '../http/shape.ts';
import type { World } from '../world.ts';
import { openAccount, studentRecord, studentsOf } from './accounts.ts';
import { openRoute, type Routes } from './routes.ts';
import type { Tokens } from './tokens.ts';

export const SAMPLE_IDENTITY = 'sample';
export const NO_GRADE_IDENTITY = 'no-grade';

/** What the browser's stand-ins for WeChat and Apple hand out begins with one of these. */
const STAND_IN = /^(?:qr-code|app-code|apple-token)-?/;

/** Replies that the app has to refuse, by the word that a stand-in's code ends in. */
const FAULTS: Record<string, (reply: LoginReply) => object> = {
  'without-account': ({ account, ...reply }) => reply,
  'without-account-id': (reply) => ({ ...reply, account: { ...reply.account, accId: 0 } }),
  'without-student': (reply) => ({ ...reply, account: { ...reply.account, defaultStudentID: 999 } }),
  'without-token': ({ token, ...reply }) => reply,
  'without-weixin': ({ weixin, ...reply }) => reply,
};

type LoginReply = ReturnType<typeof loginReply>;

export function signInRoutes(world: World, tokens: Tokens): Routes {
  function signIn(code: string, kind: 'wechat' | 'apple') {
    const wish = STAND_IN.test(code) ? code.replace(STAND_IN, '') : `new-${code}`;
    const reply = loginReply(world, tokens, identityOf(wish), kind);
    return FAULTS[wish]?.(reply) ?? reply;
  }

  return {
    'GET /api/user/getSeesionidForApp': openRoute({ code: string, usId: integer }, ({ code }) => {
      if (!code) throw new Refusal('code is empty');
      return signIn(code, 'wechat');
    }),
    'GET /api/user/loginWithApple': openRoute(
      { identityToken: string, fullName: optional(string), usId: integer },
      ({ identityToken, fullName }) => {
        if (identityToken) return signIn(identityToken, 'apple');
        const marker = process.env.EXPO_PUBLIC_REVIEW_LOGIN_MARKER;
        if (!marker || fullName !== marker) throw new Refusal('identityToken is empty');
        return signIn('apple-token-review', 'apple');
      },
    ),
    'GET /api/user/signature': openRoute(
      { appId: string, noncestr: string, timestamp: string },
      ({ appId, noncestr, timestamp }) => ({
        signature: createHash('sha1').update(`${appId}&${noncestr}&${timestamp}`).digest('hex'),
      }),
    ),
  };
}

function identityOf(wish: string): string {
  if (wish.startsWith('new-') || wish === NO_GRADE_IDENTITY) return wish;
  return SAMPLE_IDENTITY;
}

function loginReply(world: World, tokens: Tokens, identity: string, kind: 'wechat' | 'apple') {
  const { accId, defaultStudentID, unionId, appleId, nick, avatar } = openAccount(world, identity, kind);
  const students = studentsOf(world, accId).map(studentRecord);
  return {
    token: tokens.issue(accId, world.now()),
    account: { accId, defaultStudentID, unionId, appleId, students },
    weixin: { unionId, nick, avatar },
  };
}
