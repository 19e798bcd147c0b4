import Svg, { Path } from 'react-native-svg'
import { calcDesignSize, colors } from '@/ui/tokens'

/** The app's sign: a Z of two bars, joined by a slanting one. */
export function ZorviMark({ size = 72, color = colors['primary-white'] }: { size?: number; color?: string }) {
  return (
    <Svg width={calcDesignSize(size)} height={calcDesignSize(size)} viewBox="0 0 72 72">
      <Path d="M12 14h48v10L32 46h-14l24-20H12z" fill={color} />
      <Path d="M60 58H12V48l28-22h14L30 46h30z" fill={color} opacity={0.72} />
    </Svg>
  )
}
