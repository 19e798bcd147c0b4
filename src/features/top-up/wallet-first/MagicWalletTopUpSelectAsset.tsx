import { StyleSheet, View } from 'react-native'
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import { goBack } from '@/services/navigation/navigate'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { formatAssetToFiatValue, formatCryptoFraction } from '@/ui/format/numbers'
import { PageLayout } from '@/ui/layout/PageLayout'
import { LoadingList } from '@/ui/lists/LoadingList'
import { Icon } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { ComponentContainer } from '@/ui/rows/ComponentContainer'
import { GoBack } from '@/ui/screens/GoBack'
import { calcDesignSize, colors, space } from '@/ui/tokens'
import { NothingCompatible } from '../NothingCompatible'
import { AssetCells } from './AssetCells'
import { assetIdOf } from './assetGroups'
import { navInfo } from './navInfo'
import { useMagicWalletTopUpSelectAsset, type LimitMessage } from './useMagicWalletTopUpSelectAsset'

/**
 * The page on which the customer picks the token to pay with. A link can open it without an account to top up. Then it
 * goes back.
 */
export function MagicWalletTopUpSelectAsset() {
  const { destinationToken, props } = useMagicWalletStore.use.topUpState()
  const hasTarget = !!destinationToken && !!props?.supportedCryptoCurrencyAssetBasedOnFiat.assetId
  return hasTarget ? <Assets /> : <GoBack />
}

function leaveWalletToo() {
  goBack()
  goBack()
}

function Assets() {
  const { flow, ContextualNavInfo } = useRouteParams<'MAGIC_WALLET_TOPUP_SELECT_ASSET'>()
  const { sourceToken } = useMagicWalletStore.use.topUpState()
  const { groups, held, isLoading, limitMessage, onAssetPressHandler, ...page } =
    useMagicWalletTopUpSelectAsset()
  const { list, insufficientBalanceList, unSupportedAssetsList } = groups
  const info = navInfo(ContextualNavInfo, leaveWalletToo)

  return (
    <PageLayout
      {...page}
      contextualNavInfo={
        (limitMessage || info) && (
          <>
            {limitMessage && <LimitBanner {...limitMessage} />}
            {info}
          </>
        )
      }
      scrollEnabled
    >
      <View style={styles.body}>
        {isLoading ? (
          <LoadingList />
        ) : (
          <>
            {list.length > 0 ? (
              <AssetCells
                assets={list}
                heldOf={token => (flow === 'CEX_TRANSFER' ? undefined : token)}
                formatBalance={formatAssetToFiatValue}
                selectedId={sourceToken?.assetId}
                onPress={onAssetPressHandler}
              />
            ) : (
              <ComponentContainer>
                <NothingCompatible>
                  Looks you don’t have any compatible assets with enough balance
                </NothingCompatible>
              </ComponentContainer>
            )}
            {insufficientBalanceList.length > 0 && (
              <AssetCells
                title="Insufficient funds"
                assets={insufficientBalanceList}
                heldOf={asset => held.find(({ assetId }) => assetId === assetIdOf(asset))}
                formatBalance={formatCryptoFraction}
              />
            )}
            {unSupportedAssetsList.length > 0 && (
              <AssetCells
                title="Not supported yet"
                assets={unSupportedAssetsList}
                heldOf={token => token}
                formatBalance={formatCryptoFraction}
              />
            )}
          </>
        )}
      </View>
    </PageLayout>
  )
}

const LimitBanner = ({ message, subMessage }: LimitMessage) => (
  <Animated.View entering={FadeIn} exiting={FadeOut} style={styles.banner}>
    <Icon name="circle-alert" size={calcDesignSize(20)} color={colors['red-50']} />
    <Text size={15} color={colors['red-50']} style={styles.message}>
      {`${message} `}
      <Text size={15} weight="bold" color={colors['red-50']}>
        {subMessage}
      </Text>
    </Text>
  </Animated.View>
)

const styles = StyleSheet.create({
  body: { gap: space('spacing_12'), marginTop: space('spacing_12'), marginBottom: space('spacing_24') },
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space('spacing_8'),
    padding: space('spacing_12'),
    marginBottom: space('spacing_12'),
    borderRadius: calcDesignSize(14),
    backgroundColor: colors['red-10'],
  },
  message: { flex: 1 },
})
