package com.sorvane.wechat

import com.tencent.mm.opensdk.modelbase.BaseResp
import com.tencent.mm.opensdk.openapi.IWXAPI

/** What the module and the activity that WeChat opens have in common. */
internal object WeChat {
  var api: IWXAPI? = null
  var onResponse: ((BaseResp) -> Unit)? = null
}
