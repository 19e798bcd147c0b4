import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { Icon } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { calcDesignSize, colors, figureFont, space } from '@/ui/tokens'

export interface QuoteCountDownProps {
  /** Seconds until the price expires. */
  countDown: number
  isFetchingQuote: boolean
}

/** Shows how long the price is still valid. */
export const QuoteCountDown = ({ countDown, isFetchingQuote }: QuoteCountDownProps) => (
  <View style={styles.pill}>
    {isFetchingQuote ? (
      <ActivityIndicator size="small" color={colors['grey-60']} style={styles.spinner} />
    ) : (
      <>
        <Icon name="clock" size={calcDesignSize(16)} color={colors['grey-60']} />
        <Text size={15} color={colors['grey-60']} style={figureFont}>
          {`${countDown}s`}
        </Text>
      </>
    )}
  </View>
)

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space('spacing_4'),
    minWidth: calcDesignSize(64),
    height: calcDesignSize(28),
    paddingHorizontal: space('spacing_10'),
    borderRadius: calcDesignSize(14),
    backgroundColor: colors['grey-20'],
  },
  spinner: { transform: [{ scale: 0.8 }] },
})
