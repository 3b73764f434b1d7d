package com.sorvane.keyarea

import android.content.Context
import android.os.Build
import android.view.KeyEvent
import android.view.View
import android.view.ViewGroup
import android.widget.EditText
import expo.modules.kotlin.AppContext
import expo.modules.kotlin.viewevent.EventDispatcher
import expo.modules.kotlin.views.ExpoView

private val names = mapOf(
  KeyEvent.KEYCODE_DPAD_LEFT to "left",
  KeyEvent.KEYCODE_DPAD_RIGHT to "right",
  KeyEvent.KEYCODE_TAB to "tab",
  KeyEvent.KEYCODE_ESCAPE to "escape"
)

class KeyAreaView(context: Context, appContext: AppContext) : ExpoView(context, appContext) {
  private val onKey by EventDispatcher()

  /** The names that the page wants to hear; all other keys do what they always do. */
  var keys = emptyList<String>()

  var pen = "free"
    set(value) {
      field = value
      boundPen(this)
    }

  override fun dispatchKeyEvent(event: KeyEvent): Boolean {
    val name = names[event.keyCode]
    if (name == null || name !in keys) return super.dispatchKeyEvent(event)
    if (event.action == KeyEvent.ACTION_DOWN) onKey(mapOf("key" to name))
    return true
  }

  override fun onAttachedToWindow() {
    super.onAttachedToWindow()
    boundPen(this)
  }

  // React Native places the children.
  override fun onLayout(changed: Boolean, l: Int, t: Int, r: Int, b: Int) = Unit

  private fun boundPen(view: View) {
    if (view is EditText) {
      if (Build.VERSION.SDK_INT >= 33) view.isAutoHandwritingEnabled = pen != "off"
      // The system otherwise takes writing that begins up to 40 dp above a field for its own.
      if (Build.VERSION.SDK_INT >= 34 && pen == "inside") view.setHandwritingBoundsOffsets(0f, 0f, 0f, 0f)
    } else if (view is ViewGroup) {
      for (i in 0 until view.childCount) boundPen(view.getChildAt(i))
    }
  }
}
