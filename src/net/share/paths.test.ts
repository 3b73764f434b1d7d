import { buildMiniProgramPath, normalizeAppPath, normalizeIncomingAppPath } from './paths';

it.each([
  ['', '/discover'],
  ['pages/report/invite/index?acId=1', '/report?acId=1'],
  ['help/info?order=2&next=a?b', '/help/info?order=2&next=a?b'],
  ['https://www.sorvane.test/app/course?d=1#top', '/course?d=1'],
  ['HTTP://www.sorvane.test', '/'],
  ['https://www.sorvane.test/app', '/app'],
  ['sorvane://course', 'sorvane://course'],
])('the in-app path of "%s" is %s', (value, expected) => {
  expect(normalizeAppPath(value)).toBe(expected);
});

it.each([
  ['', 'pages/discover/index'],
  ['/help', '/pages/help'],
  ['/gameCard/group?shareId=7', '/pages/gameCard/group/index?shareId=7'],
])('the mini program’s page for "%s" is %s', (path, expected) => {
  expect(buildMiniProgramPath(path)).toBe(expected);
});

it.each([
  ['', '/'],
  ['/app', '/'],
  ['/app/game/index', '/game'],
  ['/course/index', '/course'],
  ['/app/practice', '/practice'],
  ['/apple', '/apple'],
  ['/game/group', '/game/group'],
])('a link to "%s" opens %s', (path, expected) => {
  expect(normalizeIncomingAppPath(path)).toBe(expected);
});
