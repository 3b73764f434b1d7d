import { apiClient } from '@/net/apiClient';
import { studentId } from '@/net/models';
import { BookCatalogue } from './BookCatalogue';

export type * from './BookCatalogue';
export * from './BookChoice';
export { BookGroups } from './BookGroups';
export { UnitList } from './UnitList';

export const bookCatalogue = new BookCatalogue(apiClient, studentId);
export const audioCatalogue = new BookCatalogue(apiClient, studentId, 'WithAudio');
