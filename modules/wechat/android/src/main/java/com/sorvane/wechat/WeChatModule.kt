package com.sorvane.wechat

import android.content.Intent
import android.net.Uri
import com.tencent.mm.opensdk.diffdev.DiffDevOAuthFactory
import com.tencent.mm.opensdk.diffdev.OAuthErrCode
import com.tencent.mm.opensdk.diffdev.OAuthListener
import com.tencent.mm.opensdk.modelbase.BaseReq
import com.tencent.mm.opensdk.modelbase.BaseResp
import com.tencent.mm.opensdk.modelbiz.WXLaunchMiniProgram
import com.tencent.mm.opensdk.modelmsg.SendAuth
import com.tencent.mm.opensdk.modelmsg.SendMessageToWX
import com.tencent.mm.opensdk.modelmsg.WXImageObject
import com.tencent.mm.opensdk.modelmsg.WXMediaMessage
import com.tencent.mm.opensdk.modelmsg.WXMiniProgramObject
import com.tencent.mm.opensdk.modelmsg.WXWebpageObject
import com.tencent.mm.opensdk.openapi.WXAPIFactory
import expo.modules.kotlin.Promise
import expo.modules.kotlin.exception.CodedException
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import expo.modules.kotlin.records.Field
import expo.modules.kotlin.records.Record

class Card : Record {
  @Field val title: String = ""
  @Field val description: String = ""
  @Field val webpageUrl: String = ""
  @Field val thumbImage: String = ""
  @Field val scene: Int = 0
  @Field val userName: String = ""
  @Field val path: String = ""
  @Field val miniProgramType: Int = 0
}

private class WeChatException(message: String) : CodedException(message)

private const val QR_EVENT = "onQrAuth"

class WeChatModule : Module() {
  /** The request that WeChat has not answered yet. */
  private var waiting: Promise? = null

  override fun definition() = ModuleDefinition {
    Name("WeChat")
    Events(QR_EVENT)

    OnCreate {
      WeChat.onResponse = ::answer
    }

    OnDestroy {
      WeChat.onResponse = null
      stopQrAuth()
    }

    AsyncFunction("registerApp") { appId: String, _: String ->
      val api = WXAPIFactory.createWXAPI(context(), appId, true)
      // Without WeChat the registration fails, but whoever installs it later must be told so.
      WeChat.api = api
      if (!api.registerApp(appId)) throw WeChatException("WeChat did not take the registration")
    }

    AsyncFunction("isInstalled") {
      api().isWXAppInstalled
    }

    AsyncFunction("authorize") { scope: String, state: String, promise: Promise ->
      val request = SendAuth.Req()
      request.scope = scope
      request.state = state
      send(request, promise)
    }

    AsyncFunction("shareWebpage") { card: Card, promise: Promise ->
      val page = WXWebpageObject()
      page.webpageUrl = card.webpageUrl
      share(message(page, card, thumbnail(card.thumbImage, 160, 32 * 1024)), card.scene, promise)
    }

    AsyncFunction("shareMiniProgram") { card: Card, promise: Promise ->
      val program = WXMiniProgramObject()
      program.webpageUrl = card.webpageUrl
      program.miniprogramType = card.miniProgramType
      program.userName = card.userName
      program.path = card.path
      share(message(program, card, thumbnail(card.thumbImage, 500, 128 * 1024)), card.scene, promise)
    }

    // The picture's address comes from a file provider: WeChat may not read the app's own folders.
    AsyncFunction("shareImage") { address: String, scene: Int, promise: Promise ->
      context().grantUriPermission("com.tencent.mm", Uri.parse(address), Intent.FLAG_GRANT_READ_URI_PERMISSION)
      val picture = WXImageObject()
      picture.setImagePath(address)
      share(message(picture, Card(), null), scene, promise)
    }

    AsyncFunction("launchMiniProgram") { userName: String, path: String, type: Int ->
      val request = WXLaunchMiniProgram.Req()
      request.userName = userName
      request.path = path
      request.miniprogramType = type
      if (!api().sendReq(request)) throw WeChatException("WeChat did not open")
    }

    AsyncFunction("startQrAuth") { appId: String, scope: String, nonce: String, time: String, signature: String ->
      stopQrAuth()
      val started = DiffDevOAuthFactory.getDiffDevOAuth().auth(appId, scope, nonce, time, signature, qrListener)
      if (!started) throw WeChatException("WeChat did not start the sign-in")
    }

    AsyncFunction("stopQrAuth") {
      stopQrAuth()
    }
  }

  private fun context() = appContext.reactContext ?: throw Exceptions.ReactContextLost()

  private fun api() = WeChat.api ?: throw WeChatException("The app is not registered with WeChat")

  private fun message(content: WXMediaMessage.IMediaObject, card: Card, picture: ByteArray?): WXMediaMessage {
    val message = WXMediaMessage(content)
    message.title = card.title
    message.description = card.description
    message.thumbData = picture
    return message
  }

  private fun share(message: WXMediaMessage, scene: Int, promise: Promise) {
    val request = SendMessageToWX.Req()
    request.transaction = System.currentTimeMillis().toString()
    request.message = message
    request.scene = scene
    send(request, promise)
  }

  private fun send(request: BaseReq, promise: Promise) {
    val sent = api().sendReq(request)
    waiting?.reject(WeChatException("A later request took its place: canceled"))
    waiting = promise
    if (!sent) {
      waiting = null
      promise.reject(WeChatException("WeChat did not open"))
    }
  }

  private fun answer(response: BaseResp) {
    if (response is WXLaunchMiniProgram.Resp) return
    val promise = waiting ?: return
    waiting = null
    val signIn = response as? SendAuth.Resp
    promise.resolve(
      mapOf(
        "errCode" to response.errCode,
        "errStr" to response.errStr,
        "code" to signIn?.code,
        "state" to signIn?.state
      )
    )
  }

  private fun stopQrAuth() {
    val signIn = DiffDevOAuthFactory.getDiffDevOAuth()
    signIn.removeListener(qrListener)
    signIn.stopAuth()
  }

  private val qrListener = object : OAuthListener {
    override fun onAuthGotQrcode(path: String?, picture: ByteArray) {
      sendEvent(QR_EVENT, mapOf("step" to "code", "picture" to toBase64Png(picture)))
    }

    override fun onQrcodeScanned() {
      sendEvent(QR_EVENT, mapOf("step" to "scanned"))
    }

    override fun onAuthFinish(result: OAuthErrCode, code: String?) {
      sendEvent(QR_EVENT, mapOf("step" to "finished", "errCode" to result.code, "code" to code))
    }
  }
}
