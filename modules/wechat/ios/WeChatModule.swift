import ExpoModulesCore

private let qrEvent = "onQrAuth"

internal final class WeChatException: GenericException<String> {
  override var reason: String {
    param
  }
}

public class WeChatModule: Module {
  public func definition() -> ModuleDefinition {
    Name("WeChat")
    Events(qrEvent)

    OnCreate {
      WeChatKit.shared.onQrAuth = { [weak self] event in
        self?.sendEvent(qrEvent, event)
      }
    }

    OnDestroy {
      WeChatKit.shared.onQrAuth = nil
    }

    AsyncFunction("registerApp") { (appId: String, universalLink: String) in
      guard WeChatKit.shared.register(appId: appId, universalLink: universalLink) else {
        throw WeChatException("WeChat did not take the registration")
      }
    }.runOnQueue(.main)

    AsyncFunction("isInstalled") {
      return WeChatKit.shared.isInstalled()
    }.runOnQueue(.main)

    AsyncFunction("authorize") { (scope: String, state: String, promise: Promise) in
      WeChatKit.shared.authorize(scope: scope, state: state, answer: settle(promise))
    }.runOnQueue(.main)

    AsyncFunction("shareWebpage") { (card: [String: Any], promise: Promise) in
      let picture = thumbnail(card["thumbImage"], longestSide: 160, maxBytes: 32 * 1024)
      DispatchQueue.main.async {
        WeChatKit.shared.shareWebpage(card, thumbnail: picture, answer: settle(promise))
      }
    }

    AsyncFunction("shareMiniProgram") { (card: [String: Any], promise: Promise) in
      let picture = thumbnail(card["thumbImage"], longestSide: 500, maxBytes: 128 * 1024)
      DispatchQueue.main.async {
        WeChatKit.shared.shareMiniProgram(card, thumbnail: picture, answer: settle(promise))
      }
    }

    AsyncFunction("shareImage") { (address: URL, scene: Int, promise: Promise) in
      let picture = try Data(contentsOf: address)
      DispatchQueue.main.async {
        WeChatKit.shared.shareImage(picture, scene: Int32(scene), answer: settle(promise))
      }
    }

    AsyncFunction("launchMiniProgram") { (userName: String, path: String, type: Int, promise: Promise) in
      WeChatKit.shared.launchMiniProgram(userName, path: path, type: Int32(type)) { opened in
        if opened {
          promise.resolve(nil)
        } else {
          promise.reject(WeChatException("WeChat did not open"))
        }
      }
    }.runOnQueue(.main)

    AsyncFunction("startQrAuth") { (appId: String, scope: String, nonce: String, time: String, signature: String) in
      guard WeChatKit.shared.startQrAuth(appId: appId, scope: scope, nonce: nonce, time: time, signature: signature) else {
        throw WeChatException("WeChat did not start the sign-in")
      }
    }.runOnQueue(.main)

    AsyncFunction("stopQrAuth") {
      WeChatKit.shared.stopQrAuth()
    }.runOnQueue(.main)
  }
}

private func settle(_ promise: Promise) -> WeChatAnswer {
  return { answer in
    if let answer {
      promise.resolve(answer)
    } else {
      promise.reject(WeChatException("WeChat did not open"))
    }
  }
}

/// Reads a picture and makes it as small as WeChat asks; nil when there is none to read.
private func thumbnail(_ address: Any?, longestSide: CGFloat, maxBytes: Int) -> Data? {
  guard let text = address as? String, let url = URL(string: text),
    let data = try? Data(contentsOf: url), let picture = UIImage(data: data)
  else {
    return nil
  }
  let scale = min(1, longestSide / max(picture.size.width, picture.size.height))
  let size = CGSize(width: picture.size.width * scale, height: picture.size.height * scale)
  let format = UIGraphicsImageRendererFormat()
  format.scale = 1
  let small = UIGraphicsImageRenderer(size: size, format: format).image { _ in
    picture.draw(in: CGRect(origin: .zero, size: size))
  }
  for quality in stride(from: 0.9, through: 0.1, by: -0.2) {
    if let result = small.jpegData(compressionQuality: quality), result.count <= maxBytes {
      return result
    }
  }
  return nil
}
