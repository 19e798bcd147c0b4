import { Svg, Path } from '@/platform/svg'
import { calcDesignSize, colors } from '@/ui/tokens'

const SIZE = calcDesignSize(72)

/** The app's logo. */
export const ZorviMark = () => (
  <Svg width={SIZE} height={SIZE} viewBox="0 0 72 72" fill="none">
    <Path
      d="M18 19h36L18 53h36"
      stroke={colors['primary-white']}
      strokeWidth={9}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
)
