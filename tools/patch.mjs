// After each install (`prepare` in package.json): what the project changes in its packages.
import { readFileSync, renameSync, writeFileSync } from 'node:fs';

const file =
  'node_modules/react-native-webview/android/src/main/java/com/reactnativecommunity/webview/RNCWebChromeClient.java';

// On Android this package gives every web page the microphone and the camera, without a question, once the app itself
// may use them. What has no permission of Android's behind it is refused.
const REFUSED = '// Not for web pages.';
const source = readFileSync(file, 'utf8').replace(
  /androidPermission = Manifest\.permission\.(RECORD_AUDIO|CAMERA);/g,
  REFUSED,
);
if (source.split(REFUSED).length !== 3) {
  throw new Error(`${file} has changed: web pages would get microphone and camera. Mend tools/patch.mjs.`);
}
// A new file takes the place of the old one, which may be shared with other projects.
writeFileSync(`${file}.new`, source);
renameSync(`${file}.new`, file);
