import { CLOUDS } from '@/base/settings';
import { apiClient } from '@/net/apiClient';
import { sysStudentModel } from '@/net/models';
import { files } from '@/platform/files';
import { ObjectStorage } from './ObjectStorage';

export const { uploadFile, uploadForStudent } = new ObjectStorage({
  cloud: { secure: CLOUDS.secure, host: CLOUDS.storageHost },
  client: apiClient,
  files,
  fetch: (input, init) => fetch(input, init),
  studentId: () => sysStudentModel.id.getValue(),
});
