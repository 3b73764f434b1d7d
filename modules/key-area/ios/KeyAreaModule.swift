import ExpoModulesCore

public class KeyAreaModule: Module {
  public func definition() -> ModuleDefinition {
    Name("KeyArea")

    View(KeyAreaView.self) {
      Events("onKey")

      Prop("keys") { (view: KeyAreaView, keys: [String]) in
        view.keys = keys
      }

      Prop("pen") { (view: KeyAreaView, pen: String) in
        view.pen = pen
      }
    }
  }
}
