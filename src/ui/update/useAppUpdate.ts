import { useEffect, useState } from 'react';
import { UPDATE_CHECK_ENABLED, VERSION_MANIFEST_URL } from '@/base/settings';
import { device } from '@/platform/device';
import { fetchFresh } from '@/platform/fetchFresh';
import { keyValueStore } from '@/platform/keyValueStore';
import { resolveUpdateDecision, type UpdateDecision } from './decision';

const DISMISSED_KEY = 'qz-update-dismissed-code';

async function fetchManifest(): Promise<unknown> {
  const response = await fetchFresh(VERSION_MANIFEST_URL);
  if (!response.ok) throw new Error(`manifest ${response.status}`);
  return response.json();
}

async function check(): Promise<UpdateDecision> {
  const currentVersionCode = Number.parseInt(device.buildNumber, 10);
  if (!Number.isFinite(currentVersionCode)) return { mode: 'none' };
  const dismissed = await keyValueStore.get(DISMISSED_KEY).catch(() => null);
  const dismissedVersionCode = Number.parseInt(dismissed ?? '', 10);
  return resolveUpdateDecision({
    platform: device.os,
    currentVersionCode,
    installer: device.installerPackage(),
    dismissedVersionCode: Number.isFinite(dismissedVersionCode) ? dismissedVersionCode : undefined,
    fetchManifest,
  });
}

/** Looks for a newer build once per start of the app. */
export function useAppUpdate() {
  const [decision, setDecision] = useState<UpdateDecision>({ mode: 'none' });
  useEffect(() => {
    if (!UPDATE_CHECK_ENABLED) return;
    let left = false;
    void check().then((answer) => {
      if (!left) setDecision(answer);
    });
    return () => {
      left = true;
    };
  }, []);

  const dismiss = () => setDecision({ mode: 'none' });
  function dismissForever() {
    const code = decision.info?.latestVersionCode;
    // A full store only means that the next start asks again.
    if (code !== undefined) void keyValueStore.set(DISMISSED_KEY, String(code)).catch(() => {});
    dismiss();
  }
  return { ...decision, dismiss, dismissForever };
}
