import { StyleSheet, View } from 'react-native'
import type { AvailableAsset } from '@/features/customer/wallet/walletModel'
import { showAlert } from '@/platform/dialogs'
import { settings } from '@/platform/settings'
import { Badge } from '@/ui/labels/Badge'
import { PageLayout } from '@/ui/layout/PageLayout'
import { Button } from '@/ui/primitives/Button'
import { Icon } from '@/ui/primitives/Icon'
import { Image } from '@/ui/primitives/Image'
import { Text } from '@/ui/primitives/Text'
import { Touchable } from '@/ui/primitives/Touchable'
import { ComponentContainer } from '@/ui/rows/ComponentContainer'
import { titleOnly } from '@/ui/rows/SectionHeader'
import { calcDesignSize, colors, space } from '@/ui/tokens'
import { useDepositConfiguration } from './useDepositConfiguration'

const ETHEREUM_LOGO = `${settings.ASSETS_BUCKET_BASE}app-icons/tokens/eth_logo.png`

/** A first version of the page that will set what incoming euros are converted to. Its actions do nothing yet. */
export function DepositConfiguration() {
  const { cryptoAssets, ...page } = useDepositConfiguration()
  return (
    <PageLayout {...page} scrollEnabled>
      <View style={styles.body}>
        <ComponentContainer customStyle={styles.card}>
          <Text size={17}>Your € are deposited as</Text>
          <View style={styles.bar} />
          <View style={styles.row}>
            <Touchable aria-label="Remove" hitSlop={10} onPress={() => showAlert('TODO')}>
              <Icon name="trash-2" size={calcDesignSize(24)} color={colors['red-50']} />
            </Touchable>
            <Image source={{ uri: ETHEREUM_LOGO }} width={24} height={24} />
            <Text size={17} weight="medium" numberOfLines={1} style={styles.shrinking}>
              Ethereum
            </Text>
            <GreyBadge text="Ethereum" />
            <Text size={17} weight="medium" style={styles.atEnd}>
              100%
            </Text>
          </View>
        </ComponentContainer>
        <View>
          <ComponentContainer labelName="Popular" {...titleOnly} customStyle={styles.card}>
            {cryptoAssets.map((asset, index) => (
              <AssetRow key={asset.id || index} {...asset} isFirst={index === 0} />
            ))}
            <Text size={15} color={colors['grey-60']} textAlign="center">
              And much more, search below
            </Text>
          </ComponentContainer>
        </View>
      </View>
    </PageLayout>
  )
}

const GreyBadge = ({ text }: { text: string }) => (
  <Badge text={text} color={colors['grey-70']} backgroundColor={colors['grey-20']} />
)

const AssetRow = ({
  symbol,
  logoUrl,
  chainLogoUrl,
  chainSymbol,
  chainName,
  isFirst,
}: AvailableAsset & { isFirst: boolean }) => (
  <View style={[styles.row, !isFirst && styles.line]}>
    <View>
      <Image source={{ uri: logoUrl }} width={50} height={50} style={styles.logo} />
      {!!chainLogoUrl && (
        <View style={styles.chain}>
          <Image source={{ uri: chainLogoUrl }} width={20} height={20} style={styles.logo} />
        </View>
      )}
    </View>
    <Text size={17} weight="semi-bold" numberOfLines={1} style={styles.shrinking}>
      {symbol}
    </Text>
    {!!chainSymbol && <GreyBadge text={chainName} />}
    <Button
      type="secondary"
      size="x-small"
      buttonText="Add"
      buttonTextColor={colors['blue-50']}
      buttonCustomStyle={styles.add}
      onPress={() => showAlert('Todo')}
    />
  </View>
)

const styles = StyleSheet.create({
  body: { gap: space('spacing_20'), marginTop: space('spacing_20') },
  card: { gap: space('spacing_12') },
  bar: { height: calcDesignSize(8), borderRadius: calcDesignSize(4), backgroundColor: colors['grey-30'] },
  row: { flexDirection: 'row', alignItems: 'center', gap: space('spacing_8') },
  line: { paddingTop: space('spacing_12'), borderTopWidth: 1, borderTopColor: colors['grey-20'] },
  shrinking: { flexShrink: 1 },
  atEnd: { marginLeft: 'auto' },
  logo: { borderRadius: calcDesignSize(25) },
  chain: { position: 'absolute', right: 0, bottom: 0 },
  add: { marginLeft: 'auto', backgroundColor: colors['blue-5'] },
})
