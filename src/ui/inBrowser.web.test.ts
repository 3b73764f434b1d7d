import { inBrowser } from './inBrowser';

it('forgets what a row has told of the entry that it showed before', () => {
  const row = document.createElement('div');
  inBrowser({ 'aria-description': '苹果' })(row);
  expect(row.getAttribute('aria-description')).toBe('苹果');
  inBrowser({ 'aria-description': undefined })(row);
  expect(row.hasAttribute('aria-description')).toBe(false);
});
