import { Alert } from 'react-native'
import type { ShowAlert } from './contract'

export { DialogHost } from './DialogHost'
export { askDialog } from './queue'

export const showAlert: ShowAlert = (title, message, buttons, options) =>
  Alert.alert(title, message, buttons, options)
