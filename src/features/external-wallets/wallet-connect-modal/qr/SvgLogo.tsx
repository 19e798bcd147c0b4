import { Svg, Path } from '@/platform/svg'

/** The logo of WalletConnect, 78 × 48. */
export const LogoShape = ({ fill }: { fill: string }) => (
  <Path
    d="M18.5 12.5a29.5 29.5 0 0 1 41 0M4 24.5l18 17.5 17-17.5 17 17.5 18-17.5"
    stroke={fill}
    strokeWidth={7.5}
    strokeLinecap="round"
    strokeLinejoin="round"
    fill="none"
  />
)

export const SvgLogo = ({ width = 78, height = 48, fill = '#fff' }) => (
  <Svg width={width} height={height} viewBox="0 0 78 48">
    <LogoShape fill={fill} />
  </Svg>
)
