import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { HeldAmount } from '@/features/external-wallets/HeldAmount'
import { Badge } from '@/ui/labels/Badge'
import { Icon } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { Touchable } from '@/ui/primitives/Touchable'
import { TokenLogoWithChain } from '@/ui/rows/TokenLogoWithChain'
import { calcDesignSize, colors, space } from '@/ui/tokens'

interface TokensListItemProps {
  symbol?: string
  logoUrl?: string
  chainLogoUrl?: string
  chainName?: string
  balance?: string
  quoteAssetSymbol?: string
  valueInQuoteAsset?: number
  showBottomBorder?: boolean
  /** Replaces the values and the arrow. */
  rightChild?: ReactNode
  disabled?: boolean
  showArrow?: boolean
  onPress?: () => void
}

/** A row for a token. */
export const TokensListItem = ({
  symbol = '',
  logoUrl = '',
  chainLogoUrl,
  chainName,
  balance,
  quoteAssetSymbol,
  valueInQuoteAsset,
  showBottomBorder = false,
  rightChild,
  disabled = false,
  showArrow = true,
  onPress,
}: TokensListItemProps) => (
  <Touchable
    disabled={disabled}
    onPress={onPress}
    testID={`asset-${symbol}`}
    style={[styles.row, disabled && styles.disabled]}
  >
    <TokenLogoWithChain tokenLogoUrl={logoUrl} chainLogoUrl={chainLogoUrl} />
    <View style={[styles.content, showBottomBorder && styles.bordered]}>
      <Text size={17} weight="semi-bold" numberOfLines={1} style={styles.symbol}>
        {symbol}
      </Text>
      {!!chainName && (
        <Badge text={chainName} color={colors['grey-70']} backgroundColor={colors['grey-20']} />
      )}
      <View style={styles.end}>
        {rightChild ?? (
          <>
            {!!balance && !!quoteAssetSymbol && (
              <HeldAmount balance={balance} value={valueInQuoteAsset} currency={quoteAssetSymbol} />
            )}
            {showArrow && <Icon name="chevron-right" size={calcDesignSize(20)} color={colors['grey-50']} />}
          </>
        )}
      </View>
    </View>
  </Touchable>
)

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space('spacing_12'),
    paddingHorizontal: space('spacing_16'),
  },
  disabled: { opacity: 0.6 },
  content: {
    flex: 1,
    minWidth: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space('spacing_8'),
    minHeight: calcDesignSize(68),
  },
  bordered: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: colors['grey-30'] },
  symbol: { flexShrink: 1 },
  end: { flexDirection: 'row', alignItems: 'center', gap: space('spacing_8'), marginLeft: 'auto' },
})
