import type { StyleProp, ViewStyle } from 'react-native'
import { Svg, G, Path, Text as SvgText } from '@/platform/svg'
import { LogoShape } from '../qr/SvgLogo'

interface IconProps {
  width?: number
  height?: number
  fill?: string
  style?: StyleProp<ViewStyle>
}

/** Makes an icon from a single line with round ends. By default the icon is as large as its view box. */
const lineIcon = (boxWidth: number, boxHeight: number, line: string, lineWidth = 2) =>
  function LineIcon({ width = boxWidth, height = boxHeight, fill = '#fff', style }: IconProps) {
    return (
      <Svg width={width} height={height} viewBox={`0 0 ${boxWidth} ${boxHeight}`} fill="none" style={style}>
        <Path d={line} stroke={fill} strokeWidth={lineWidth} strokeLinecap="round" strokeLinejoin="round" />
      </Svg>
    )
  }

export const SvgClose = lineIcon(12, 12, 'M1 1l10 10M11 1L1 11')
export const SvgCheckmark = lineIcon(16, 16, 'M2 8.5l4 4 8-9')
export const SvgWarning = lineIcon(18, 16, 'M9 1a7 7 0 1 0 .01 0M9 4.5v4M9 11.5v.01')
export const SvgBackward = lineIcon(10, 18, 'M8.5 1.5L1.5 9l7 7.5')
export const SvgChevron = lineIcon(8, 14, 'M1 1l6 6-6 6')
export const SvgCopyLarge = lineIcon(
  24,
  24,
  'M10 8h9a2 2 0 0 1 2 2v9a2 2 0 0 1-2 2h-9a2 2 0 0 1-2-2v-9a2 2 0 0 1 2-2zM4.5 16H4a2 2 0 0 1-2-2V5a2 2 0 0 1 2-2h9a2 2 0 0 1 2 2v.5',
)

const RetryLine = lineIcon(12, 16, 'M10.5 6.5a5 5 0 1 1-2.3-2.8M8.5 1v3h-3')

/** Always white. */
export const SvgRetry = ({ width, height, style }: IconProps) => (
  <RetryLine width={width} height={height} style={style} />
)

/** Always in these greys. */
export const SvgWalletIcon = ({ width = 32, height = 32, style }: IconProps) => (
  <Svg width={width} height={height} viewBox="0 0 32 32" fill="none" style={style}>
    <Path d="M5 9a4 4 0 0 1 4-4h13a3 3 0 0 1 3 3v3H5z" fill="#6E7777" />
    <Path d="M5 9h19a4 4 0 0 1 4 4v10a4 4 0 0 1-4 4H9a4 4 0 0 1-4-4z" fill="#E4E7E7" />
    <Path d="M21 18h2" stroke="#6E7777" strokeWidth={3} strokeLinecap="round" />
  </Svg>
)

/** The logo and the name of WalletConnect. */
export const SvgLogoLockup = ({ width = 178, height = 29, fill = '#fff', style }: IconProps) => (
  <Svg width={width} height={height} viewBox="0 0 178 29" fill="none" style={style}>
    <G transform="translate(0 1) scale(0.56)">
      <LogoShape fill={fill} />
    </G>
    <SvgText x={54} y={21} fill={fill} fontSize={18} fontWeight="600">
      WalletConnect
    </SvgText>
  </Svg>
)
