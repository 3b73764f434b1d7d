export interface ControlKeys {
  /** Lets a keyboard press every control that it can reach. Returns the end of it. */
  listen(): () => void;
}
