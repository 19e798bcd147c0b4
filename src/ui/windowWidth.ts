import { Dimensions } from 'react-native'

/** The widest window that still counts as a phone. */
const widestPhone = 500
const framedPhoneWidth = 390

const { width } = Dimensions.get('window')

/**
 * The width that all sizes are scaled by, read once: turning the phone or unfolding it changes no size until the next
 * start. On tablets and in wide browser windows, everything keeps the size that it has on a phone.
 */
export const windowWidth = width > widestPhone ? framedPhoneWidth : width
