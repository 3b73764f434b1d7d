import { flag, integer, oneOf, optional, record, string, textLike, within } from '../http/shape.ts';
import { dayRecord, type ReportEntry } from '../rules/dayReport.ts';
import type { LogEntry } from '../rules/statistics.ts';
import type { World } from '../world.ts';
import { codePicture } from './codePicture.ts';
import { type Routes, route } from './routes.ts';

interface LogRow extends LogEntry {
  planEncode: string | null;
  tbcId: number | null;
  elementIdx: number | null;
  score: number | null;
}

const day = textLike('a day such as 2027-01-05', /^\d{4}-\d\d-\d\d$/);
const digits = textLike('a text of digits', /^\d+$/);

export const studyReportRoutes = (world: World): Routes => ({
  // A shared report shows another account's pupil.
  'GET /api/record/getUserPracticeReportOfDay': route(
    record({ usId: integer, fromDay: day, toDay: day }),
    ({ usId, fromDay, toDay }) => studyDays(world, usId, fromDay, toDay),
    'reader',
  ),
  'POST /api/officeaccount/isSubscribeStudyReport': route(
    record({ usId: integer, unionId: optional(string), inOfficial: oneOf(false) }),
    () => ({ followOfficalAccount: false, subscribe: false }),
  ),
  'POST /api/officeaccount/generateQRCode': route(
    record({
      scene: string,
      page: string,
      width: within(240, 1280),
      checkPath: flag,
      envVersion: oneOf('release'),
      isHyaline: flag,
      autoColor: flag,
      lineColor: record({ r: digits, g: digits, b: digits }),
    }),
    ({ page, scene }) => ({
      format: 'image/png',
      image: codePicture(`${page}?${scene}`).toString('base64'),
    }),
  ),
});

const pad = (value: number) => String(value).padStart(2, '0');

/** The day on this machine's calendar. */
function dayOf(at: number): string {
  const date = new Date(at);
  return `${date.getFullYear()}-${pad(date.getMonth() + 1)}-${pad(date.getDate())}`;
}

/** The days of a range on which a pupil has studied. */
function studyDays(world: World, usId: number, fromDay: string, toDay: string) {
  const { sql } = world.store;
  const { dailyGoalMinutes = 0 } = sql.get`select dailyGoalMinutes from student where usId = ${usId}` ?? {};
  const from = new Date(`${fromDay}T00:00`).getTime();
  const rows = sql.all`
    select * from studyLog where usId = ${usId} and at >= ${from} order by at` as unknown as LogRow[];
  const days = Map.groupBy(
    rows.filter(({ at }) => dayOf(at) <= toDay),
    ({ at }) => dayOf(at),
  );
  return Object.fromEntries(
    [...days].map(([date, entries]) => [
      date,
      dayRecord(
        entries.map((entry) => withContent(world, entry)),
        Number(dailyGoalMinutes),
      ),
    ]),
  );
}

/** Time without an answer, too, belongs to the lesson that it was spent in. */
function withContent({ catalogue }: World, row: LogRow): ReportEntry {
  const [, planned, action] = row.planEncode?.split('-') ?? [];
  const tbcId = row.tbcId ?? Number(planned);
  const content = catalogue.textbookContent(tbcId);
  if (!content) return { ...row, text: '' };
  const { title, ctitle, tbuId } = content;
  // Some units are in no book.
  const titles = [catalogue.book(Math.floor(tbuId / 100))?.title, catalogue.unit(tbuId)?.title];
  const position = titles.filter(Boolean).join(' ');
  const text = catalogue.elementTexts(tbcId)[row.elementIdx ?? -1] ?? '';
  return { ...row, action: action ?? row.action, text, content: { tbcId, title, ctitle, position } };
}
