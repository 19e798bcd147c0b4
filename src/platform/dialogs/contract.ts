type ButtonStyle = 'default' | 'cancel' | 'destructive'

export interface AlertButton {
  text: string
  onPress?: () => void
  style?: ButtonStyle
}

export interface AlertOptions {
  /** Whether it closes without a button being pressed. */
  cancelable?: boolean
}

export type ShowAlert = (
  title: string,
  message?: string,
  buttons?: AlertButton[],
  options?: AlertOptions,
) => void

export interface DialogField {
  name: string
  label: string
  /** Hides what is typed. */
  secret?: boolean
  value?: string
}

export interface DialogButton {
  key: string
  text: string
  style?: ButtonStyle
}

export interface DialogRequest {
  title: string
  message?: string
  fields?: DialogField[]
  /** The return key presses the last one that is not "cancel". */
  buttons: DialogButton[]
  cancelable?: boolean
}

export interface DialogAnswer {
  /** Key of the pressed button. */
  button: string
  /** What the fields held, by name. */
  values: Record<string, string>
}
