package com.sorvane.system

import android.content.BroadcastReceiver
import android.content.Context
import android.content.Intent
import android.content.IntentFilter
import android.media.AudioManager
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

private const val UNPLUG_EVENT = "onUnplug"

class HeadsetModule : Module() {
  private val context
    get() = appContext.reactContext ?: throw Exceptions.ReactContextLost()

  private val receiver = object : BroadcastReceiver() {
    override fun onReceive(context: Context, intent: Intent) = sendEvent(UNPLUG_EVENT)
  }

  override fun definition() = ModuleDefinition {
    Name("Headset")
    Events(UNPLUG_EVENT)

    OnCreate {
      context.registerReceiver(receiver, IntentFilter(AudioManager.ACTION_AUDIO_BECOMING_NOISY))
    }

    OnDestroy {
      context.unregisterReceiver(receiver)
    }
  }
}
