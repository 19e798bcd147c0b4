import { Dimensions } from 'react-native'

/** The widest window that still counts as a phone. */
const widestPhone = 500
const framedPhoneWidth = 390

const width = Dimensions.get('window').width

/** Read once. In a wider window the app stands in a frame of a phone's width. */
export const windowWidth = width > widestPhone ? framedPhoneWidth : width
