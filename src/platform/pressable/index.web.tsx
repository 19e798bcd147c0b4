import { Pressable as BrowserPressable, type PressableProps } from 'react-native'
import { HIT_SLOP_ATTRIBUTE, installHitSlop } from './hitSlop'

installHitSlop()

/** In browsers, the `Pressable` of the library ignores `hitSlop`. */
export function Pressable({ hitSlop, ...props }: PressableProps) {
  const insets =
    typeof hitSlop === 'number' ? { top: hitSlop, right: hitSlop, bottom: hitSlop, left: hitSlop } : hitSlop
  const dataSet = insets && !props.disabled && { [HIT_SLOP_ATTRIBUTE]: JSON.stringify(insets) }
  // The types are those of phones, where this property doesn't exist.
  return <BrowserPressable {...props} {...(dataSet && { dataSet })} />
}
