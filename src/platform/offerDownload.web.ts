const nameOf = (path: string) => path.slice(path.lastIndexOf('/') + 1);

/** Hands a file to the browser's own downloads. */
export function offerDownload(path: string, bytes: Uint8Array<ArrayBuffer>) {
  const link = document.createElement('a');
  link.href = URL.createObjectURL(new Blob([bytes]));
  link.download = nameOf(path);
  link.click();
  // The browser reads the address after the click has returned.
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000);
}
