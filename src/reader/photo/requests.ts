import { apiClient } from '@/net/apiClient';
import { studentId } from '@/net/models';

/** What was made of photographs, as the back end lists it. */
export interface PhotoSummary {
  id: number;
  title: string;
  /** "2024-03-05" */
  createdAt?: string | null;
}

/** Milliseconds: a thousand words, or a full page to read, take a while. */
const PATIENCE = { timeout: 60_000 };

const student = () => ({ usId: studentId() });
/** For requests whose body is about something else. */
const ofStudent = (path: string) => apiClient.qurl(path, student());

/** The requests about what a pupil has made of photographs, kept under this path. Null is a refusal. */
export const photoRequests = <Summary extends PhotoSummary, Whole>(path: string) => ({
  list: () => apiClient.get<Summary[]>(path, student()),
  get: (id: number) => apiClient.get<Whole>(`${path}/${id}`, student()),
  /** Whether it is gone. */
  remove: async (id: number): Promise<boolean> =>
    (await apiClient.delRaw(ofStudent(`${path}/${id}`)))?.code === 200,

  /** Changes the one with this id or makes a new one. Gives its id, or nothing when it was not saved. */
  async save(id: number | undefined, body: object): Promise<number | undefined> {
    if (id !== undefined) {
      const reply = await apiClient.putRaw(ofStudent(`${path}/${id}`), body, PATIENCE);
      // Another device has deleted it meanwhile: it begins anew.
      if (reply?.code !== 404) return reply?.code === 200 ? id : undefined;
    }
    const added = await apiClient.postRaw<{ id: number }>(ofStudent(path), body, PATIENCE);
    return added?.code === 200 ? added.data.id : undefined;
  },

  /** Tells or asks something about one of them. */
  post: (id: number, name: string, body: object = {}) =>
    apiClient.postRaw(ofStudent(`${path}/${id}/${name}`), body),
});

/** What a service reads on a stored photo. */
export const recognise = <Found>(path: string, picPath: string) =>
  apiClient.post<Found>(path, { picPath, ...student() }, PATIENCE);
