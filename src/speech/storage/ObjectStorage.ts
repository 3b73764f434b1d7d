import { deferred } from '@/base/deferred';
import type { ApiClient } from '@/net/http/ApiClient';
import type { Files } from '@/platform/files.types';
import { because } from '../because';
import { borrowStorageCredentials, type StorageCredentials } from '../credentials';
import {
  COSDownloadTask,
  COSUploadTask,
  type Transfer,
  type TransferCallbacks,
  type TransferFailure,
} from './transfer';

interface ServiceConfiguration {
  region: string;
  isHttps: boolean;
}

interface StorageParts {
  /** The bucket's host; it may hold "{region}". */
  host: string;
  service: ServiceConfiguration;
  client: Pick<ApiClient, 'get'>;
  files: Pick<Files, 'readBytes' | 'download'>;
  fetch: typeof fetch;
  studentId(): number | null;
}

type StartTransfer<Task> = (key: string, path: string, callbacks?: TransferCallbacks) => Promise<Task>;

interface TransferManger {
  upload: StartTransfer<COSUploadTask>;
  download: StartTransfer<COSDownloadTask>;
}

/** Takes recordings and photos, and gives them back. Its failures are fit for the pupil to read. */
export class ObjectStorage {
  private manger?: TransferManger;
  private service: ServiceConfiguration;
  private borrow: () => Promise<StorageCredentials | undefined>;

  constructor(private parts: StorageParts) {
    this.service = parts.service;
    this.borrow = () => borrowStorageCredentials(parts.client);
  }

  /** Gets the storage ready ahead. Every transfer also does it by itself. */
  initCOS = async (): Promise<void> => {
    this.manger ??= this.createManger();
  };

  /** Resolves as soon as the file is on its way; the callbacks tell how it ends. */
  uploadFile: StartTransfer<COSUploadTask> = async (...file) => {
    await this.initCOS();
    return this.getDefaultTransferManger()
      .upload(...file)
      .catch(because('启动上传任务失败'));
  };

  downloadFile: StartTransfer<COSDownloadTask> = async (...file) => {
    await this.initCOS();
    return this.getDefaultTransferManger()
      .download(...file)
      .catch(because('启动下载任务失败'));
  };

  /** Stores a file in the folder of the student who is signed in, and gives its key. */
  uploadForStudent = async ({ name, path }: { name: string; path: string }): Promise<string> => {
    const student = this.parts.studentId();
    if (student === null) throw new Error('上传失败');
    const key = `stu/${student}/${name}`;
    const { promise, resolve, reject } = deferred();
    const onFail = ({ message }: TransferFailure) => reject(new Error(message || '上传失败'));
    await this.uploadFile(key, path, { onSuccess: () => resolve(), onFail });
    await promise;
    return key;
  };

  getTransferManger = () => this.manger;

  getDefaultTransferManger = (): TransferManger => {
    if (!this.manger) throw new Error('COS TransferManger 未初始化，请先调用 initCOS()');
    return this.manger;
  };

  /** In place of the credentials that the back end lends. */
  initWithSessionCredentialCallback = (borrow: () => Promise<StorageCredentials | undefined>) => {
    this.borrow = borrow;
  };

  /** In place of the service that this build's settings name. */
  registerDefaultService = (service: ServiceConfiguration) => {
    this.service = service;
  };

  registerDefaultTransferManger = (service: ServiceConfiguration) => {
    this.service = service;
    this.manger = this.createManger();
  };

  private createManger(): TransferManger {
    return {
      upload: async (key, path, callbacks) =>
        begin(new COSUploadTask(await this.transfer(key, path), callbacks)),
      download: async (key, path, callbacks) =>
        begin(new COSDownloadTask(await this.transfer(key, path), callbacks)),
    };
  }

  private async transfer(cosPath: string, path: string): Promise<Transfer> {
    const credentials = await this.borrow();
    if (!credentials) throw new Error('获取临时凭证失败');
    const { files, fetch } = this.parts;
    const { region, isHttps } = this.service;
    const host = this.parts.host.replace('{region}', region);
    return { host, isHttps, cosPath, path, credentials, files, fetch };
  }
}

function begin<Task extends COSUploadTask | COSDownloadTask>(task: Task): Task {
  void task.start();
  return task;
}
