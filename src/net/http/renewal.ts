const TOKEN = /^[\w-]+\.[\w-]+\.[\w-]+$/;

export function pickRenewedToken(header: string | null): string | undefined {
  const token = header?.trim();
  return token && TOKEN.test(token) ? token : undefined;
}

interface Exchange {
  status: number;
  /** The token that the request carried. */
  sent: string | null;
  /** The token that is stored now. */
  stored: string | null;
  header: string | null;
}

/** A late reply must not replace the token of a newer sign-in or renewal. */
export function resolveRenewal({ status, sent, stored, header }: Exchange): string | undefined {
  return status !== 401 && sent && stored === sent ? pickRenewedToken(header) : undefined;
}
