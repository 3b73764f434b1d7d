package com.sorvane.wechat

import android.app.Activity
import android.content.Intent
import android.os.Bundle
import com.tencent.mm.opensdk.modelbase.BaseReq
import com.tencent.mm.opensdk.modelbase.BaseResp
import com.tencent.mm.opensdk.openapi.IWXAPIEventHandler

/** WeChat opens it with its answer; it hands the answer on and is gone before anything of it shows. */
class WeChatEntryActivity : Activity(), IWXAPIEventHandler {
  override fun onCreate(savedInstanceState: Bundle?) {
    super.onCreate(savedInstanceState)
    receive(intent)
  }

  override fun onNewIntent(intent: Intent) {
    super.onNewIntent(intent)
    receive(intent)
  }

  private fun receive(intent: Intent) {
    val api = WeChat.api
    if (api == null) {
      // The system had ended the app in the meantime: nobody waits for the answer any more.
      startActivity(packageManager.getLaunchIntentForPackage(packageName))
    } else {
      api.handleIntent(intent, this)
    }
    finish()
  }

  override fun onReq(request: BaseReq) = Unit

  override fun onResp(response: BaseResp) {
    WeChat.onResponse?.invoke(response)
  }
}
