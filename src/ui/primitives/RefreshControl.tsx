import { RefreshControl as PhoneRefreshControl, type RefreshControlProps } from 'react-native'
import { colors } from '../tokens'

/** Given to a list or a page that is refreshed by pulling it down. */
export const RefreshControl = (props: RefreshControlProps) => (
  // The colour is for iPhones, whose own can't be seen on a light page while the phone is set to dark.
  <PhoneRefreshControl tintColor={colors['grey-60']} {...props} />
)
