import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { ShadowedImage } from '../images/ShadowedImage'
import { Text } from '../primitives/Text'
import { calcDesignSize, colors } from '../tokens'

interface Side {
  logoUrl?: string | null
  /** "#rrggbb". Default: the logo's dominant colour. */
  rgbColor?: string | null
  amount: ReactNode
  /** Shown at the right end. */
  end: ReactNode
}

/** The amounts that go in and come out, one below the other and connected by a dashed line. */
export const TwoSides = ({ sides }: { sides: readonly [Side, Side] }) => (
  <View style={styles.rows}>
    <View style={styles.thread} />
    {sides.map(({ logoUrl, rgbColor, amount, end }, index) => (
      <View key={index} style={styles.row}>
        <View style={styles.left}>
          <ShadowedImage imageUrl={logoUrl} rgbColor={rgbColor} customImageStyle={styles.logo} />
          <Text size={17} weight="semi-bold" style={styles.amount}>
            {amount}
          </Text>
        </View>
        <View style={styles.end}>{end}</View>
      </View>
    ))}
  </View>
)

const styles = StyleSheet.create({
  rows: { gap: calcDesignSize(12) },
  thread: {
    position: 'absolute',
    top: calcDesignSize(24),
    left: calcDesignSize(11),
    height: calcDesignSize(12),
    borderLeftWidth: 1,
    borderStyle: 'dashed',
    borderColor: colors['grey-40'],
  },
  row: { flexDirection: 'row', alignItems: 'center' },
  left: { width: '70%', flexDirection: 'row', alignItems: 'center', gap: calcDesignSize(8) },
  logo: { width: calcDesignSize(24), height: calcDesignSize(24), borderRadius: calcDesignSize(12) },
  amount: { flexShrink: 1 },
  end: { width: '30%' },
})
