import { createHash } from 'node:crypto';
import { filled, integer, optional, Refusal, record, string, textLike } from '../http/shape.ts';
import type { World } from '../world.ts';
import { openAccount, studentsOf } from './accounts.ts';
import { type Routes, route } from './routes.ts';
import type { Tokens } from './tokens.ts';

export const SAMPLE_STUDENT = 'sample';
export const STUDENT_WITHOUT_GRADE = 'no-grade';
export const APPLE_ACCOUNT = 'apple';
export const FRIEND = 'friend';

/**
 * What the browser's stand-ins for WeChat and Apple hand out, always the same kind of code. They sign in whom
 * `/_sandbox/reset` named, at first the sample pupil. Any other code signs in its own, new pupil.
 */
const STAND_IN = /^(qr|app)-code-|^apple-token-/;

/** Replies that the app has to refuse, by the name that `/_sandbox/reset` is given for them. */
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
    const name = STAND_IN.test(code) ? world.signInAs : code;
    const fault = FAULTS[name];
    const reply = loginReply(world, tokens, fault ? SAMPLE_STUDENT : name, kind);
    return fault?.(reply) ?? reply;
  }

  return {
    'GET /api/user/getSeesionidForApp': route(
      record({ code: filled, usId: integer }),
      ({ code }) => signIn(code, 'wechat'),
      'anyone',
    ),
    'GET /api/user/loginWithApple': route(
      record({ identityToken: string, fullName: optional(string), usId: integer }),
      ({ identityToken, fullName }) => {
        if (identityToken) return signIn(identityToken, 'apple');
        const marker = process.env.EXPO_PUBLIC_REVIEW_LOGIN_MARKER;
        if (!marker || fullName !== marker) throw new Refusal('identityToken: expected a token, got ""');
        return signIn(SAMPLE_STUDENT, 'apple');
      },
      'anyone',
    ),
    'GET /api/user/signature': route(
      record({ appId: filled, noncestr: filled, timestamp: textLike('seconds since 1970', /^\d{10}$/) }),
      ({ appId, noncestr, timestamp }) => ({
        signature: createHash('sha1').update(`${appId}&${noncestr}&${timestamp}`).digest('hex'),
      }),
      'anyone',
    ),
  };
}

function loginReply(world: World, tokens: Tokens, identity: string, kind: 'wechat' | 'apple') {
  const { accId, defaultStudentID, unionId, appleId, nick, avatar } = openAccount(world, identity, kind);
  const students = studentsOf(world, accId);
  return {
    token: tokens.issue(accId, world.now()),
    account: { accId, defaultStudentID, unionId, appleId, students },
    ...(unionId && { weixin: { unionId, nick, avatar } }),
  };
}
