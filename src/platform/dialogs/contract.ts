type ButtonStyle = 'default' | 'cancel' | 'destructive'

export interface AlertButton {
  text: string
  onPress?: () => void
  style?: ButtonStyle
}

export interface AlertOptions {
  /** Whether the user can close the alert without pressing a button. */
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
  /** Hides the typed text. */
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
  /** The return key presses the last button whose style is not "cancel". */
  buttons: DialogButton[]
  cancelable?: boolean
}

export interface DialogAnswer {
  /** Key of the pressed button. */
  button: string
  /** The texts in the fields, by field name. */
  values: Record<string, string>
}
