import ExpoModulesCore

private let inputs = [
  "left": UIKeyCommand.inputLeftArrow,
  "right": UIKeyCommand.inputRightArrow,
  "tab": "\t",
  "escape": UIKeyCommand.inputEscape
]

class KeyAreaView: ExpoView, UIScribbleInteractionDelegate {
  let onKey = EventDispatcher()

  /// The names that the page wants to hear; all other keys do what they always do.
  var keys: [String] = []
  var pen = "free"

  required init(appContext: AppContext? = nil) {
    super.init(appContext: appContext)
    addInteraction(UIScribbleInteraction(delegate: self))
  }

  override var keyCommands: [UIKeyCommand]? {
    return keys.compactMap { name in
      guard let input = inputs[name] else {
        return nil
      }
      let command = UIKeyCommand(input: input, modifierFlags: [], action: #selector(press))
      // A text field would move its caret instead.
      command.wantsPriorityOverSystemBehavior = true
      return command
    }
  }

  @objc private func press(_ command: UIKeyCommand) {
    if let name = inputs.first(where: { $0.value == command.input })?.key {
      onKey(["key": name])
    }
  }

  func scribbleInteraction(_ interaction: UIScribbleInteraction, shouldBeginAt location: CGPoint) -> Bool {
    return pen == "free" || (pen == "inside" && bounds.contains(location))
  }
}
