import { apiClient } from '@/net/apiClient';
import { sysStudentModel } from '@/net/models';
import { PlanRequests } from './PlanRequests';

export type * from './records';

export const studentId = () => sysStudentModel.id.getValue();

export const planRequests = new PlanRequests(apiClient, studentId);
