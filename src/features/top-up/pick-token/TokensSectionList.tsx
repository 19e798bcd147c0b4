import { StyleSheet, View } from 'react-native'
import { WalletLine } from '@/features/external-wallets/WalletLine'
import { space } from '@/ui/tokens'
import { TokensCard } from './TokensCard'
import { TokensListItem } from './TokensListItem'
import type { HeldToken, WalletSection } from './tokenLists'

interface TokensSectionListProps {
  sections: readonly WalletSection[]
  disabled?: boolean
  onTokenPress?: (token: HeldToken, walletAccount: WalletSection['walletAccount']) => void
}

/** Tokens grouped by the linked wallet that holds them, all on one card. */
export const TokensSectionList = ({ sections, disabled = false, onTokenPress }: TokensSectionListProps) => (
  <TokensCard>
    {sections.map(({ title, walletAccount, data }, place) => (
      <View key={walletAccount.id ?? place} role="group" aria-label={title}>
        <WalletLine wallet={walletAccount} style={styles.wallet} />
        {data.map((token, index) => (
          <TokensListItem
            key={token.assetId}
            symbol={token.symbol}
            logoUrl={token.logo_url}
            chainLogoUrl={token.chainLogoUrl}
            chainName={token.chainName}
            balance={token.balance}
            quoteAssetSymbol={token.quote_asset_symbol}
            valueInQuoteAsset={token.value_in_quote_asset}
            showBottomBorder={place < sections.length - 1 || index < data.length - 1}
            disabled={disabled}
            showArrow={!disabled}
            onPress={() => onTokenPress?.(token, walletAccount)}
          />
        ))}
      </View>
    ))}
  </TokensCard>
)

const styles = StyleSheet.create({
  wallet: { paddingHorizontal: space('spacing_16'), paddingTop: space('spacing_16') },
})
