#import "WeChatKit.h"

#import <WechatOpenSDK/WXApi.h>
#import <WechatOpenSDK/WechatAuthSDK.h>

@interface WeChatKit () <WXApiDelegate, WechatAuthAPIDelegate>
/** Takes the answer to the request that WeChat has not answered yet. */
@property (nonatomic, copy, nullable) WeChatAnswer waiting;
@property (nonatomic, strong) WechatAuthSDK *qrAuth;
@end

@implementation WeChatKit

+ (WeChatKit *)shared {
  static WeChatKit *shared;
  static dispatch_once_t once;
  dispatch_once(&once, ^{
    shared = [WeChatKit new];
  });
  return shared;
}

- (BOOL)registerApp:(NSString *)appId universalLink:(NSString *)universalLink {
  return [WXApi registerApp:appId universalLink:universalLink];
}

- (BOOL)isInstalled {
  return [WXApi isWXAppInstalled];
}

- (BOOL)openURL:(NSURL *)url {
  return [WXApi handleOpenURL:url delegate:self];
}

- (BOOL)continueActivity:(NSUserActivity *)activity {
  return [WXApi handleOpenUniversalLink:activity delegate:self];
}

#pragma mark - Requests

- (void)send:(BaseReq *)request answer:(WeChatAnswer)answer {
  if (self.waiting) self.waiting(@{@"errCode" : @(WXErrCodeUserCancel), @"errStr" : @""});
  self.waiting = answer;
  [WXApi sendReq:request
      completion:^(BOOL opened) {
        if (opened || self.waiting != answer) return;
        self.waiting = nil;
        answer(nil);
      }];
}

- (void)authorize:(NSString *)scope state:(NSString *)state answer:(WeChatAnswer)answer {
  SendAuthReq *request = [SendAuthReq new];
  request.scope = scope;
  request.state = state;
  [self send:request answer:answer];
}

- (void)share:(id)content card:(NSDictionary<NSString *, id> *)card thumbnail:(NSData *)thumbnail answer:(WeChatAnswer)answer {
  WXMediaMessage *message = [WXMediaMessage message];
  message.title = card[@"title"];
  message.description = card[@"description"];
  message.thumbData = thumbnail;
  message.mediaObject = content;
  SendMessageToWXReq *request = [SendMessageToWXReq new];
  request.bText = NO;
  request.message = message;
  request.scene = [card[@"scene"] intValue];
  [self send:request answer:answer];
}

- (void)shareWebpage:(NSDictionary<NSString *, id> *)card thumbnail:(NSData *)thumbnail answer:(WeChatAnswer)answer {
  WXWebpageObject *page = [WXWebpageObject object];
  page.webpageUrl = card[@"webpageUrl"];
  [self share:page card:card thumbnail:thumbnail answer:answer];
}

- (void)shareMiniProgram:(NSDictionary<NSString *, id> *)card thumbnail:(NSData *)thumbnail answer:(WeChatAnswer)answer {
  WXMiniProgramObject *program = [WXMiniProgramObject object];
  program.webpageUrl = card[@"webpageUrl"];
  program.userName = card[@"userName"];
  program.path = card[@"path"];
  program.hdImageData = thumbnail;
  program.miniProgramType = [card[@"miniProgramType"] unsignedIntegerValue];
  [self share:program card:card thumbnail:nil answer:answer];
}

- (void)shareImage:(NSData *)picture scene:(int)scene answer:(WeChatAnswer)answer {
  WXImageObject *image = [WXImageObject object];
  image.imageData = picture;
  [self share:image card:@{@"scene" : @(scene)} thumbnail:nil answer:answer];
}

- (void)launchMiniProgram:(NSString *)userName path:(NSString *)path type:(int)type opened:(void (^)(BOOL))opened {
  WXLaunchMiniProgramReq *request = [WXLaunchMiniProgramReq object];
  request.userName = userName;
  request.path = path;
  request.miniProgramType = type;
  [WXApi sendReq:request completion:opened];
}

- (void)onResp:(BaseResp *)response {
  WeChatAnswer answer = self.waiting;
  if (!answer || [response isKindOfClass:[WXLaunchMiniProgramResp class]]) return;
  self.waiting = nil;
  NSMutableDictionary *record = [@{@"errCode" : @(response.errCode), @"errStr" : response.errStr ?: @""} mutableCopy];
  if ([response isKindOfClass:[SendAuthResp class]]) {
    record[@"code"] = ((SendAuthResp *)response).code;
    record[@"state"] = ((SendAuthResp *)response).state;
  }
  answer(record);
}

#pragma mark - Sign-in by QR code

- (BOOL)startQrAuth:(NSString *)appId
              scope:(NSString *)scope
              nonce:(NSString *)nonce
               time:(NSString *)time
          signature:(NSString *)signature {
  [self stopQrAuth];
  self.qrAuth = [WechatAuthSDK new];
  self.qrAuth.delegate = self;
  return [self.qrAuth Auth:appId nonceStr:nonce timeStamp:time scope:scope signature:signature schemeData:nil];
}

- (void)stopQrAuth {
  self.qrAuth.delegate = nil;
  [self.qrAuth StopAuth];
  self.qrAuth = nil;
}

- (void)tell:(NSDictionary<NSString *, id> *)event {
  if (self.onQrAuth) self.onQrAuth(event);
}

- (void)onAuthGotQrcode:(UIImage *)image {
  NSString *picture = [UIImagePNGRepresentation(image) base64EncodedStringWithOptions:0];
  [self tell:@{@"step" : @"code", @"picture" : picture ?: @""}];
}

- (void)onQrcodeScanned {
  [self tell:@{@"step" : @"scanned"}];
}

- (void)onAuthFinish:(int)errCode AuthCode:(NSString *)authCode {
  [self tell:@{@"step" : @"finished", @"errCode" : @(errCode), @"code" : authCode ?: @""}];
}

@end
