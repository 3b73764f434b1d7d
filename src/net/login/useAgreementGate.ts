import { useEffect } from 'react';
import { isAndroid } from '@/base/device';
import { useStore } from '@/base/Store';
import { hasAgreedPrivacy, markPrivacyAgreed } from '../wechat';
import { AgreementGate } from './AgreementGate';

/** Shared by all visits of the sign-in page: a box that was ticked stays ticked while the app runs. */
const gate = new AgreementGate({ asksOnEntry: isAndroid, hasAgreedPrivacy, markPrivacyAgreed });

export function useAgreementGate() {
  useEffect(gate.enter, []);
  const { agreed, asking } = useStore(gate);
  const { pass, refuse, confirm, settle, tick } = gate;
  return { agreed, asking, pass, refuse, confirm, settle, tick };
}
