import { LayoutAnimation } from 'react-native'

const CROSS_FADE = LayoutAnimation.create(200, 'easeInEaseOut', 'opacity')

export const UiUtil = {
  /** The next change of the layout fades in place of jumping. */
  layoutAnimation: () => LayoutAnimation.configureNext(CROSS_FADE),
  /** The short form is the first word. */
  getWalletName: (name: string, short = false) => (short ? (name.split(' ')[0] ?? name) : name),
}
