// What the project changes in its packages: after each install (`prepare` in package.json), and with each build, as
// `npm install PACKAGE` leaves `prepare` out.
import { readFileSync, renameSync, writeFileSync } from 'node:fs';

const file = new URL(
  '../node_modules/react-native-webview/android/src/main/java/com/reactnativecommunity/webview/RNCWebChromeClient.java',
  import.meta.url,
);

// On Android this package gives every web page the microphone and the camera, without a question, once the app itself
// may use them. What has no permission of Android's behind it is refused.
const REFUSED = '// Not for web pages.';
const source = readFileSync(file, 'utf8');
const patched = source.replace(/androidPermission = Manifest\.permission\.(RECORD_AUDIO|CAMERA);/g, REFUSED);
if (patched.split(REFUSED).length !== 3) {
  throw new Error(`${file} has changed: web pages would get microphone and camera. Mend tools/patch.mjs.`);
}

/** Whether a package was as its makers ship it. */
export const hasPatched = patched !== source;

if (hasPatched) {
  // A new file takes the place of the old one, which may be shared with other projects.
  const fresh = new URL(`${file}.new`);
  writeFileSync(fresh, patched);
  renameSync(fresh, file);
}
