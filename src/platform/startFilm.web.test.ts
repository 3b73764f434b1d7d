import { startFilm } from './startFilm';

it.each([
  {
    name: 'with buttons waits for them',
    controls: true,
    reason: 'NotAllowedError',
    silent: false,
    starts: 1,
  },
  {
    name: 'without buttons starts silent',
    controls: false,
    reason: 'NotAllowedError',
    silent: true,
    starts: 2,
  },
  {
    name: 'that was stopped again stays so',
    controls: false,
    reason: 'AbortError',
    silent: false,
    starts: 1,
  },
  {
    name: 'that was let go of stays so',
    controls: false,
    reason: 'NotAllowedError',
    isLeft: true,
    silent: false,
    starts: 1,
  },
])('a film $name when the browser refuses it', async ({ controls, reason, isLeft, silent, starts }) => {
  const film = document.createElement('video');
  film.controls = controls;
  const play = jest.spyOn(film, 'play').mockResolvedValue();
  play.mockRejectedValueOnce(Object.assign(new Error(reason), { name: reason }));
  const leave = startFilm(film, false);
  if (isLeft) leave();
  await new Promise((resolve) => setTimeout(resolve));
  expect([film.muted, play.mock.calls.length]).toEqual([silent, starts]);
  document.dispatchEvent(new Event('pointerdown'));
  expect(film.muted).toBe(false);
});
