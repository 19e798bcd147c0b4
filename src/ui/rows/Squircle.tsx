import { StyleSheet, View } from 'react-native'
import { Svg, Path } from '@/platform/svg'
import { useSize } from '../helpers/useSize'
import { calcDesignSize, colors } from '../tokens'
import { squirclePath } from './squirclePath'

const outline = calcDesignSize(0.5)

/** The white background of a card with smoothed corners. It fills its parent. */
export function Squircle() {
  const { size, onLayout } = useSize()

  return (
    <View style={[styles.background, !size && styles.unmeasured]} onLayout={onLayout}>
      {size && (
        <Svg
          width={size.width}
          height={size.height}
          viewBox={`${-outline / 2} ${-outline / 2} ${size.width} ${size.height}`}
        >
          <Path
            d={squirclePath(size.width - outline, size.height - outline, calcDesignSize(20))}
            fill={colors['primary-white']}
            stroke={colors['grey-20']}
            strokeWidth={outline}
          />
        </Svg>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  background: { position: 'absolute', top: 0, left: 0, right: 0, bottom: 0, pointerEvents: 'none' },
  unmeasured: { backgroundColor: colors['primary-white'], borderRadius: calcDesignSize(20) },
})
