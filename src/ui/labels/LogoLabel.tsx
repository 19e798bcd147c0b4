import {
  StyleSheet,
  View,
  type ImageStyle,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native'
import { Logo } from '../images/Logo'
import { Text } from '../primitives/Text'
import { calcDesignSize, colors, figureFont } from '../tokens'

interface LogoLabelProps {
  /** Whether there is a logo. Its frame stays empty until the logo has loaded. */
  hasLogo: boolean
  logo?: string | null
  logoFrame: number
  text?: string
  style?: StyleProp<ViewStyle>
  logoStyle?: StyleProp<ImageStyle>
  textStyle?: StyleProp<TextStyle>
}

/** A logo and a text on one line, for the value of a summary row. */
export function LogoLabel({ hasLogo, logo, logoFrame, text, style, logoStyle, textStyle }: LogoLabelProps) {
  return (
    <View style={[styles.row, style]}>
      {hasLogo && <Logo uri={logo} frame={logoFrame} style={[styles.logo, logoStyle]} />}
      <Text size={17} weight="medium" color={colors['grey-90']} style={[styles.text, textStyle]}>
        {text}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  logo: { marginRight: calcDesignSize(4), marginBottom: calcDesignSize(2) },
  text: { ...figureFont, flexShrink: 1 },
})
