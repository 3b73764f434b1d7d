import type {
  AccountRecord,
  LoginResponse,
  SessionRecord,
  StudentRecord,
  WechatProfile,
} from '@/base/records';
import type { LocalModel } from './LocalModel';

export interface SignedIn {
  account: AccountRecord;
  defaultStudent: StudentRecord;
  token: string | null;
}

interface Models {
  account: LocalModel<AccountRecord, 'accId'>;
  student: LocalModel<StudentRecord, 'usId'>;
  session: LocalModel<SessionRecord, 'token'>;
  wechat: LocalModel<WechatProfile, 'unionId'>;
}

/** Without a default the first student; a default that isn't in the list names nobody. */
function startingStudent({ defaultStudentID, students }: AccountRecord): StudentRecord | undefined {
  return defaultStudentID ? students?.find(({ usId }) => usId === defaultStudentID) : students?.[0];
}

/** The four records that say who is signed in. They are written and cleared together. */
export class SessionRecords {
  constructor(private models: Models) {}

  /** Fails with a message for the pupil, and then hasn't touched a record. */
  persistLoginSession = async (
    reply: Partial<LoginResponse> | null | undefined,
    loginType: SessionRecord['loginType'],
  ): Promise<SignedIn> => {
    const account = reply?.account;
    if (!account) throw new Error('登录失败，请稍后再试');
    if (!account.accId) throw new Error('登录信息异常(账号标识无效),请重新登录');
    const defaultStudent = startingStudent(account);
    if (!defaultStudent?.usId) throw new Error('登录信息不完整，请稍后再试');

    const token = reply.token || null;
    const wechat = reply.weixin ?? (account.unionId ? { unionId: account.unionId } : null);
    await this.clearSession();
    if (token) await this.models.session.setData({ token, loginType });
    if (wechat) await this.models.wechat.setData(wechat);
    await this.models.account.setData({ ...account, students: [] });
    await this.models.student.setData(defaultStudent);
    return { account, defaultStudent, token };
  };

  clearSession = async (): Promise<void> => {
    const { account, student, session, wechat } = this.models;
    await Promise.all([account, student, session, wechat].map((model) => model.clearData()));
  };

  getSessionToken = (): string | null => this.models.session.getValue('token');

  setSessionToken = async (token: string): Promise<void> => {
    if (token) await this.models.session.setData({ token });
  };
}
