import type { AuthRequest, QrAuthRequest, WeChat } from '../wechat.types';

/** Keeps each request for the test, which answers through its callbacks. */
export class ScriptedWeChat implements WeChat {
  installed = true;
  registrations: [appId: string, universalLink: string][] = [];
  authRequest?: AuthRequest;
  qrRequest?: QrAuthRequest;
  shares: { kind: string; share: object }[] = [];
  /** Makes registrations and shares fail. */
  fault?: Error;

  registerApp = async (appId: string, universalLink: string) => {
    if (this.fault) throw this.fault;
    this.registrations.push([appId, universalLink]);
  };
  isWXAppInstalled = async () => this.installed;
  sendAuthRequest = async (request: AuthRequest) => {
    this.authRequest = request;
  };
  authByQrCode = async (request: QrAuthRequest) => {
    this.qrRequest = request;
  };
  stopAuth = async () => {
    this.qrRequest = undefined;
  };

  private take = (kind: string) => async (share: object) => {
    if (this.fault) throw this.fault;
    this.shares.push({ kind, share });
  };
  shareMiniProgram = this.take('mini program');
  shareWebpage = this.take('web page');
  shareLocalImage = this.take('picture');
  launchMiniProgram = this.take('launch');
}

export const wechat = new ScriptedWeChat();
