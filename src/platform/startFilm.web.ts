/**
 * Before the first touch a browser may play only silent films. One with buttons then waits for them; another starts
 * silent, and is heard from the first touch on. The function behind it ends the waiting for that touch.
 */
export function startFilm(film: HTMLVideoElement, muted: boolean): () => void {
  let isOver = false;
  const unmute = () => {
    film.muted = false;
  };
  film.muted = muted;
  film.play().catch((error: Error) => {
    if (isOver || error.name !== 'NotAllowedError' || film.controls || muted) return;
    film.muted = true;
    document.addEventListener('pointerdown', unmute, { once: true });
    film.play().catch(() => {});
  });
  return () => {
    isOver = true;
    document.removeEventListener('pointerdown', unmute);
  };
}
