import { memo, type ReactNode } from 'react'
import {
  StyleSheet,
  Text as PlatformText,
  type StyleProp,
  type TextProps as PlatformTextProps,
  type TextStyle,
} from 'react-native'
import { calcDesignSize, calcLineHeight, colors, fontFamilyOf, type TextWeight } from '../tokens'
import { keepAmountsOnOneLine, textOf } from './textOf'

const fontWeights = { regular: '400', medium: '500', 'semi-bold': '600', bold: '700' } as const

type ForwardedProps =
  | 'numberOfLines'
  | 'ellipsizeMode'
  | 'adjustsFontSizeToFit'
  | 'selectable'
  | 'onPress'
  | 'role'
  | 'aria-label'

interface TextProps extends Pick<PlatformTextProps, ForwardedProps> {
  children?: ReactNode
  /** In design points. */
  size?: number
  weight?: TextWeight
  /** A colour value, and not a key of `colors`. */
  color?: string
  textAlign?: TextStyle['textAlign']
  pointerEvents?: TextStyle['pointerEvents']
  style?: StyleProp<TextStyle>
  testID?: string
}

const looks = new Map<string, TextStyle>()

/** In a browser, each cached look becomes a CSS class. That is cheaper than the same styles on every text. */
function lookOf(size: number, weight: TextWeight, color: string, textAlign: TextStyle['textAlign']) {
  const key = `${size} ${weight} ${color} ${textAlign}`
  const cachedLook = looks.get(key)
  if (cachedLook) return cachedLook
  const { look } = StyleSheet.create({
    look: {
      fontSize: calcDesignSize(size),
      fontFamily: fontFamilyOf(weight),
      lineHeight: calcLineHeight(size),
      fontWeight: fontWeights[weight],
      color,
      textAlign,
    },
  })
  looks.set(key, look)
  return look
}

export const Text = memo(function Text({
  children,
  size = 14,
  weight = 'regular',
  color = colors['primary-black'],
  textAlign = 'left',
  pointerEvents,
  style,
  testID,
  ...platformProps
}: TextProps) {
  return (
    <PlatformText
      {...(platformProps.onPress && keyboardPress(platformProps.onPress))}
      {...platformProps}
      allowFontScaling={false}
      testID={testID ?? (textOf(children) || 'text')}
      style={[lookOf(size, weight, color, textAlign), pointerEvents && { pointerEvents }, style]}
    >
      {keepAmountsOnOneLine(children)}
    </PlatformText>
  )
})

/**
 * In a browser, the Tab key does not reach a pressable text by itself. Phones ignore everything here except the role.
 */
const keyboardPress = (onPress: NonNullable<TextProps['onPress']>) => ({
  role: 'link' as const,
  tabIndex: 0 as const,
  onKeyDown: (event: { key: string } & Parameters<typeof onPress>[0]) => {
    if (event.key === 'Enter') onPress(event)
  },
})
