import { isTab, router } from '@/base/router';
import { apiClient } from '@/net/apiClient';
import { studentId } from '@/net/models';
import { unsent } from '@/net/unsent';
import { appState } from '@/platform/appState';
import { system } from '@/platform/system';
import { toast } from '@/ui/toast';
import { Practice } from './Practice';

export const createPractice = () =>
  new Practice({
    client: apiClient,
    router: {
      back: router.back,
      // The tab comes from the practice's parameters, which a link may have brought.
      switchTab: (path) => router.switchTab(isTab(path) ? path : '/study'),
    },
    toast,
    alert: system.alert,
    upload: async (recording) => (await import('@/speech/storage')).uploadForStudent(recording),
    studentId,
    appState,
    unsent,
  });
