import { RefreshControl as PhoneRefreshControl, type RefreshControlProps } from 'react-native'
import { colors } from '../tokens'

/** For a list or a page that the user refreshes by pulling it down. */
export const RefreshControl = (props: RefreshControlProps) => (
  // For iOS, whose default spinner is invisible on a light page while the phone is in dark mode.
  <PhoneRefreshControl tintColor={colors['grey-60']} {...props} />
)
