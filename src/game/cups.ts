import { apiClient } from '@/net/apiClient';
import { studentId } from '@/net/models';
import { keyValueStore } from '@/platform/keyValueStore';
import { CupRecords } from './CupRecords';

export type { CupMilestone, CupRecords } from './CupRecords';

export const cupRecords = new CupRecords(apiClient, keyValueStore, studentId);
