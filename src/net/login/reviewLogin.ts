import { REVIEW_LOGIN_ACCOUNT, REVIEW_LOGIN_MARKER, REVIEW_LOGIN_PASSWORD } from '@/base/settings';

/** The store reviewers have neither WeChat nor a Chinese phone; blank settings shut this door. */
export const isReviewLoginOpen = Boolean(
  REVIEW_LOGIN_ACCOUNT && REVIEW_LOGIN_PASSWORD && REVIEW_LOGIN_MARKER,
);

/** What is wrong with the form, or nothing. */
export function checkReviewLogin(account: string, password: string): string | undefined {
  if (account.trim() !== REVIEW_LOGIN_ACCOUNT) return '请输入正确账号';
  if (password.trim() !== REVIEW_LOGIN_PASSWORD) return '请输入正确密码';
  return undefined;
}
