import { StyleSheet, View } from 'react-native'
import type { RampAssetPair, RampQuote, RampQuoteRequest } from '@/features/customer/banking/rampApi'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { getFiatSymbol } from '@/ui/format/currencies'
import { Icon } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { Touchable } from '@/ui/primitives/Touchable'
import { SkeletonPlaceholder } from '@/ui/skeletons/SkeletonPlaceholder'
import { errorAlert } from '@/ui/toasts/toasts'
import { calcDesignSize, colors, space } from '@/ui/tokens'

export interface SavingsNavInfoProps {
  currentQuote: readonly RampQuote[]
  /** The request that the quotes belong to. */
  payload?: RampQuoteRequest
  selectedAssets: RampAssetPair
  /** See `maxSavingsOf`. */
  maxSavings: string
  /** A price has been requested. */
  isQuoteFetched: boolean
  showLoading: boolean
  flow: 'buy' | 'sell'
}

/** Shows what the customer saves compared with the most expensive provider, and opens the price comparison. */
export function SavingsNavInfo({
  currentQuote,
  payload,
  selectedAssets,
  maxSavings,
  isQuoteFetched,
  showLoading,
  flow,
}: SavingsNavInfoProps) {
  const hasSavings = maxSavings !== '' && maxSavings !== 'NaN'

  function compare() {
    if (!isQuoteFetched) return errorAlert('Prices still loading, please wait')
    if (!hasSavings) return errorAlert('No savings available')
    navigate(ROUTES.PriceComparison, { selectedAssets, currentQuote, payload, flow })
  }

  return (
    <View style={styles.cell}>
      {showLoading ? (
        <SkeletonPlaceholder styleProps={styles.skeleton} colors={['#07AA5B', '#0CB966', '#07AA5B']} />
      ) : (
        maxSavings !== '' && (
          <>
            <Icon name="piggy-bank" size={calcDesignSize(20)} color={colors['primary-white']} />
            <Text size={15} color={colors['primary-white']} style={styles.text}>
              {'You’re saving '}
              <Text size={15} weight="bold" color={colors['primary-white']}>
                {getFiatSymbol(selectedAssets.fiat?.symbol) + (hasSavings ? maxSavings : '-.0')}
              </Text>
            </Text>
            <Touchable onPress={compare} hitSlop={12} style={styles.link}>
              <Text size={15} weight="medium" color={colors['primary-white']}>
                Learn more
              </Text>
              <Icon name="chevron-right" size={calcDesignSize(16)} color={colors['primary-white']} />
            </Touchable>
          </>
        )
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  cell: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space('spacing_8'),
    minHeight: calcDesignSize(44),
    paddingHorizontal: space('spacing_12'),
    marginBottom: space('spacing_12'),
    borderRadius: calcDesignSize(14),
    backgroundColor: '#07AA5B',
  },
  text: { flex: 1 },
  link: { flexDirection: 'row', alignItems: 'center' },
  skeleton: { width: '100%', height: calcDesignSize(20), borderRadius: calcDesignSize(10) },
})
