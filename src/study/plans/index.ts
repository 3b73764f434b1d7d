import { apiClient } from '@/net/apiClient';
import { studentId } from '@/net/models';
import { PlanRequests } from './PlanRequests';

export type * from './records';

export const planRequests = new PlanRequests(apiClient, studentId);
