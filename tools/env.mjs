// The app's settings for the sandbox. Run by itself it prints them for a shell: eval "$(node tools/env.mjs)"
import { pathToFileURL } from 'node:url';

/** @param {number} port where the sandbox answers */
export function sandboxSettings(port = Number(process.env.SANDBOX_PORT) || 8787) {
  const host = `127.0.0.1:${port}`;
  return {
    EXPO_PUBLIC_API_BASE: `http://${host}/`,
    EXPO_PUBLIC_AI_BASE: `http://${host}/ai/`,
    EXPO_PUBLIC_TCB_BASE: `http://${host}/files/`,
    EXPO_PUBLIC_TRUSTED_HOSTS: 'files.sorvane.test,api.sorvane.test,api-dev-1.sorvane.test',
    EXPO_PUBLIC_TRUSTED_DOMAINS: 'sorvane.test,apple.com',
    EXPO_PUBLIC_WEBVIEW_FALLBACK_URL: `http://${host}/site/`,
    EXPO_PUBLIC_WECHAT_APP_ID: 'wx0123456789abcdef',
    EXPO_PUBLIC_WECHAT_UNIVERSAL_LINK: 'https://www.sorvane.test/app/',
    EXPO_PUBLIC_WECHAT_MINI_PROGRAM_USERNAME: 'gh_0123456789ab',
    EXPO_PUBLIC_APP_LINK_BASE: 'https://www.sorvane.test/app',
    EXPO_PUBLIC_CUSTOMER_SERVICE_URL: `http://${host}/site/`,
    EXPO_PUBLIC_SUPPORT_EMAIL: 'support@sorvane.test',
    EXPO_PUBLIC_SITE_RECORD_NUMBER: '沪ICP备00000000号-1A',
    EXPO_PUBLIC_SCORING_HOST: host,
    EXPO_PUBLIC_SCORING_APP_ID: '1300000001',
    EXPO_PUBLIC_RECOGNITION_HOST: host,
    EXPO_PUBLIC_RECOGNITION_API_HOST: host,
    EXPO_PUBLIC_RECOGNITION_APP_ID: '1300000001',
    EXPO_PUBLIC_STORAGE_HOST: host,
    EXPO_PUBLIC_STORAGE_REGION: 'ap-shanghai',
    EXPO_PUBLIC_PLAIN_CLOUDS: '1',
  };
}

// Holds only when node was started with this very module, so importing sandboxSettings prints
// nothing. The script path is turned into a file URL first because import.meta.url is one, with
// spaces and the like encoded.
if (process.argv[1] && import.meta.url === pathToFileURL(process.argv[1]).href) {
  // Single quotes keep the shell from expanding a value, so no value may contain one itself.
  for (const [name, value] of Object.entries(sandboxSettings())) console.log(`export ${name}='${value}'`);
}
