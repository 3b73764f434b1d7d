import type { IncomingHttpHeaders } from 'node:http';
import { isIP } from 'node:net';
import type { Received, Reply } from './message.ts';

// Named one by one, as the real services do: a header that the app adds by mistake fails in the browser.
const ALLOWED_HEADERS = [
  'Content-Type',
  'Authorization',
  'X-Sorvane-Client',
  'X-Sorvane-Dictation-Protocol',
  'X-Sorvane-Exact-Source-Gaps',
  'X-Sorvane-Dictation-Features',
  'X-WX-SERVICE',
  'X-TC-Action',
  'X-TC-Version',
  'X-TC-Region',
  'X-TC-Timestamp',
  'X-TC-Token',
  'x-cos-security-token',
].join(', ');

export function preflight(): Reply {
  return {
    status: 204,
    headers: {
      'Access-Control-Allow-Methods': 'GET, POST, PUT, DELETE',
      'Access-Control-Allow-Headers': ALLOWED_HEADERS,
      'Access-Control-Max-Age': '600',
    },
  };
}

export function allowOrigin(request: Received, reply: Reply): Reply {
  if (!request.headers.origin) return reply;
  return {
    ...reply,
    headers: {
      ...reply.headers,
      'Access-Control-Allow-Origin': '*',
      'Access-Control-Expose-Headers': 'X-New-Token',
    },
  };
}

/**
 * Whether a request comes from a page of this machine or network, or from no page at all. Any web site in another tab
 * could ask the sandbox otherwise, and one whose name is made to lead here would even look like its own page.
 */
export function isFromHere({ host, origin }: IncomingHttpHeaders): boolean {
  return [`http://${host}`, origin].every((address) => {
    if (address === undefined) return true;
    const name = URL.parse(address)?.hostname.replace(/^\[|\]$/g, '') ?? '';
    return name === 'localhost' || isIP(name) > 0;
  });
}
