import { CLOUDS } from '@/base/settings';
import { apiClient } from '@/net/apiClient';
import { studentId } from '@/net/models';
import { files } from '@/platform/files';
import { ObjectStorage } from './ObjectStorage';

export const {
  initCOS,
  uploadFile,
  downloadFile,
  uploadForStudent,
  getTransferManger,
  getDefaultTransferManger,
  initWithSessionCredentialCallback,
  registerDefaultService,
  registerDefaultTransferManger,
} = new ObjectStorage({
  host: CLOUDS.storageHost,
  service: { region: CLOUDS.storageRegion, isHttps: CLOUDS.secure },
  client: apiClient,
  files,
  fetch: (...request) => fetch(...request),
  studentId,
});
