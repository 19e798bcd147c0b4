import { Dimensions } from 'react-native'

/** Read once: turning the phone or unfolding it changes no size until the next start. */
export const windowWidth = Dimensions.get('window').width
