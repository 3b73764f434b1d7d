package com.sorvane.keyarea

import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

class KeyAreaModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("KeyArea")

    View(KeyAreaView::class) {
      Events("onKey")

      Prop("keys") { view, keys: List<String> ->
        view.keys = keys
      }

      Prop("pen") { view, pen: String ->
        view.pen = pen
      }
    }
  }
}
