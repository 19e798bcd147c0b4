import { LayoutAnimation } from 'react-native'

const CROSS_FADE = LayoutAnimation.create(200, 'easeInEaseOut', 'opacity')

export const UiUtil = {
  /** Makes the next change of the layout fade instead of jump. */
  layoutAnimation: () => LayoutAnimation.configureNext(CROSS_FADE),
  /** With `short`, only the first word of the name. */
  getWalletName: (name: string, short = false) => (short ? (name.split(' ')[0] ?? name) : name),
}
