import { API_BASE } from '@/base/settings';
import { device } from '@/platform/device';
import { getSessionToken, studentId, sysAccountModel } from '../models';
import { hasAgreedPrivacy } from '../wechat';
import { BehaviorAnalytics, type Identity } from './BehaviorAnalytics';
import { createSender } from './sender';

function identity(): Identity | null {
  const accId = sysAccountModel.id.getValue();
  const usId = studentId();
  if (!accId || !usId || !Number.isSafeInteger(usId) || usId < 0 || !getSessionToken()) return null;
  return { key: `${accId}:${usId}`, usId };
}

/** An id that tells events apart. It guards nothing, so simple random numbers will do. */
function behaviorUuid(): string {
  return 'xxxxxxxx-xxxx-4xxx-yxxx-xxxxxxxxxxxx'.replace(/[xy]/g, (place) => {
    const digit = Math.floor(Math.random() * 16);
    return (place === 'x' ? digit : 8 + (digit % 4)).toString(16);
  });
}

export const behaviorAnalytics = new BehaviorAnalytics({
  identity,
  hasConsent: hasAgreedPrivacy,
  newId: behaviorUuid,
  now: Date.now,
  send: createSender({
    baseUrl: API_BASE,
    platform: device.os,
    fetch: (input, init) => fetch(input, init),
    getSessionToken,
    identity,
  }),
});
