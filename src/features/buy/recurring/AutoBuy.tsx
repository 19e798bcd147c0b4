import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { DepositNotes } from '@/features/external-wallets/paying/DepositNotes'
import { getWalletImageUrl, useWalletInfoAndImages } from '@/features/external-wallets/walletImages'
import { settings } from '@/platform/settings'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { trimWalletAddress } from '@/ui/format/numbers'
import { Logo } from '@/ui/images/Logo'
import { PageLayout } from '@/ui/layout/PageLayout'
import { Text } from '@/ui/primitives/Text'
import { AssetRow } from '@/ui/rows/AssetRow'
import { ComponentContainer } from '@/ui/rows/ComponentContainer'
import { ComponentContainerList } from '@/ui/rows/ComponentContainerList'
import { GoBack } from '@/ui/screens/GoBack'
import { SkeletonPlaceholder } from '@/ui/skeletons/SkeletonPlaceholder'
import { calcDesignSize, colors, space } from '@/ui/tokens'
import type { AutoBuyWallet } from './autoBuy'
import { OwnWalletPicture } from './OwnWalletPicture'
import { walletAppName } from './shownWallet'
import { givenConfig, useAutoBuy } from './useAutoBuy'

/**
 * Shows what incoming euros are converted to and which wallet receives it. Opens before and after the customer saves
 * that.
 */
export const AutoBuy = () => (givenConfig(useRouteParams<'AutoBuy'>()) ? <Configuration /> : <GoBack />)

function Configuration() {
  const { headerTitle, leftButtonProps, rightButtonProps, wallet, token, ...screen } = useAutoBuy()
  return (
    <PageLayout
      headerTitle={headerTitle}
      leftButtonProps={leftButtonProps}
      rightButtonProps={rightButtonProps}
      scrollEnabled
    >
      <View style={styles.body}>
        <View>
          <ComponentContainer
            labelName="Selected wallet"
            rightButtonLabel="Edit"
            onPressRightButton={screen.editWallet}
          >
            <Wallet wallet={wallet} isOwn={screen.isOwn} />
          </ComponentContainer>
        </View>
        <View>
          <ComponentContainer
            labelName="Selected token"
            rightButtonLabel="Edit"
            onPressRightButton={screen.editToken}
            customStyle={styles.card}
          >
            <Text size={15} color={colors['grey-60']}>
              Your EUR will be deposited as by default
            </Text>
            <AssetRow asset={token} style={styles.token} />
            {screen.isLoadingMinimum ? (
              <ActivityIndicator size="small" color={colors['grey-60']} style={styles.spinner} />
            ) : (
              screen.minFiatAmount !== undefined && (
                <Warning text={`Minimum amount is ${screen.minFiatAmount}€`} />
              )
            )}
          </ComponentContainer>
        </View>
        {screen.isLoadingDetails ? (
          <SkeletonPlaceholder styleProps={styles.skeleton} />
        ) : (
          <View>
            <ComponentContainerList
              labelName="Account details"
              rightButtonLabel="View all"
              onPressRightButton={() => navigate(ROUTES.AccountDetails, { shouldGoBack: true })}
              copyEnabled
              list={[
                { label: 'Beneficiary', value: settings.BANK_BENEFICIARY_NAME },
                { label: 'IBAN', value: screen.bankDetails?.iban },
                { label: 'Reference', value: screen.bankDetails?.bankReferenceId },
              ].map(row => ({ ...row, showBlurContent: !row.value }))}
              footerChild={
                <View style={styles.footer}>
                  <Warning text="Do not forget this reference" />
                </View>
              }
            />
          </View>
        )}
      </View>
    </PageLayout>
  )
}

const Warning = ({ text }: { text: string }) => (
  <DepositNotes notes={[{ icon: 'triangle-alert', text, isWarning: true }]} />
)

function Wallet({ wallet, isOwn }: { wallet: Partial<AutoBuyWallet>; isOwn: boolean }) {
  const { data: listings } = useWalletInfoAndImages()
  const image = getWalletImageUrl(wallet, listings)
  // The wallet was unlinked after the customer had saved it.
  if (!wallet.address) return <Text size={17}>Choose a wallet</Text>
  return (
    <View style={styles.wallet}>
      {isOwn ? <OwnWalletPicture size={40} /> : !!image && <Logo uri={image} size={40} />}
      <View style={styles.texts}>
        <Text size={17} weight="semi-bold">
          {isOwn ? wallet.walletName : trimWalletAddress(wallet.address)}
        </Text>
        {!isOwn && (
          <Text size={15} color={colors['grey-60']}>
            {walletAppName(wallet)}
          </Text>
        )}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  body: { gap: space('spacing_20'), marginTop: space('spacing_20') },
  card: { gap: space('spacing_12') },
  token: { padding: 0 },
  spinner: { alignSelf: 'flex-start' },
  skeleton: { width: '100%', height: calcDesignSize(240), borderRadius: calcDesignSize(20) },
  footer: { marginTop: space('spacing_16') },
  wallet: { flexDirection: 'row', alignItems: 'center', gap: space('spacing_12') },
  texts: { flex: 1, gap: calcDesignSize(2) },
})
