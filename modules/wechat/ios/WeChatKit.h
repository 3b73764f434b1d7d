#import <UIKit/UIKit.h>

NS_ASSUME_NONNULL_BEGIN

/** WeChat's answer, or nil when it did not open. */
typedef void (^WeChatAnswer)(NSDictionary<NSString *, id> *_Nullable answer);

/**
 * The official kit in plain terms. Its headers stay out of this one, so that Swift needs no module of the kit.
 * Everything is called on the main thread.
 */
@interface WeChatKit : NSObject

@property (class, nonatomic, readonly) WeChatKit *shared;
@property (nonatomic, copy, nullable) void (^onQrAuth)(NSDictionary<NSString *, id> *event);

- (BOOL)registerApp:(NSString *)appId universalLink:(NSString *)universalLink NS_SWIFT_NAME(register(appId:universalLink:));
- (BOOL)isInstalled;
- (BOOL)openURL:(NSURL *)url NS_SWIFT_NAME(open(_:));
- (BOOL)continueActivity:(NSUserActivity *)activity NS_SWIFT_NAME(resume(_:));

- (void)authorize:(NSString *)scope state:(NSString *)state answer:(WeChatAnswer)answer NS_SWIFT_NAME(authorize(scope:state:answer:));
- (void)shareWebpage:(NSDictionary<NSString *, id> *)card thumbnail:(nullable NSData *)thumbnail answer:(WeChatAnswer)answer NS_SWIFT_NAME(shareWebpage(_:thumbnail:answer:));
- (void)shareMiniProgram:(NSDictionary<NSString *, id> *)card thumbnail:(nullable NSData *)thumbnail answer:(WeChatAnswer)answer NS_SWIFT_NAME(shareMiniProgram(_:thumbnail:answer:));
- (void)shareImage:(NSData *)picture scene:(int)scene answer:(WeChatAnswer)answer NS_SWIFT_NAME(shareImage(_:scene:answer:));
- (void)launchMiniProgram:(NSString *)userName path:(NSString *)path type:(int)type opened:(void (^)(BOOL opened))opened NS_SWIFT_NAME(launchMiniProgram(_:path:type:opened:));

- (BOOL)startQrAuth:(NSString *)appId scope:(NSString *)scope nonce:(NSString *)nonce time:(NSString *)time signature:(NSString *)signature NS_SWIFT_NAME(startQrAuth(appId:scope:nonce:time:signature:));
- (void)stopQrAuth;

@end

NS_ASSUME_NONNULL_END
