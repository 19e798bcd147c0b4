import type { BottomSheetModal } from '@gorhom/bottom-sheet'
import { useRef, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import type { AvailableAsset } from '@/features/customer/wallet/walletModel'
import { PrimaryWallet } from '@/ui/labels/PrimaryWallet'
import { PageLayout } from '@/ui/layout/PageLayout'
import type { PageLayoutProps } from '@/ui/layout/pageLayoutProps'
import { space } from '@/ui/tokens'
import { SavingsNavInfo, type SavingsNavInfoProps } from '../comparison/SavingsNavInfo'
import { PaymentMethods } from '../payment-methods/PaymentMethods'
import type { RampPaymentMethod, RampPaymentMethods } from '../payment-methods/paymentMethodsApi'
import { PaymentMethodsButton } from '../payment-methods/PaymentMethodsButton'

/** What the hooks of a purchase and of a sale have in common. */
interface AmountScreen
  extends
    Omit<SavingsNavInfoProps, 'flow' | 'selectedAssets'>,
    Pick<PageLayoutProps, 'leftButtonProps' | 'rightButtonProps'> {
  selectedAssets: { sourceAsset?: AvailableAsset; destinationAsset?: AvailableAsset }
  paymentMethodList: RampPaymentMethods
  paymentMethodsIsLoading: boolean
  selectedPaymentMethod?: RampPaymentMethod
  handleChangePaymentMethod: (method: RampPaymentMethod) => void
}

interface AmountPageProps extends Pick<PageLayoutProps, 'headerTitle' | 'nonAnimatedHeaderTitle'> {
  flow: 'buy' | 'sell'
  screen: AmountScreen
  /** The cards with the amounts and the fees. */
  children: ReactNode
}

/** The page where the customer enters the amount and the payment method of a purchase or a sale. */
export function AmountPage({ flow, screen, children, ...title }: AmountPageProps) {
  const { selectedAssets, selectedPaymentMethod } = screen
  const { sourceAsset: crypto, destinationAsset: fiat } = selectedAssets
  const bottomSheetModalRef = useRef<BottomSheetModal>(null)
  return (
    <>
      <PageLayout
        {...title}
        headerRightChild={<PrimaryWallet />}
        leftButtonProps={screen.leftButtonProps}
        rightButtonProps={screen.rightButtonProps}
        contextualNavInfo={
          <SavingsNavInfo
            flow={flow}
            currentQuote={screen.currentQuote}
            payload={screen.payload}
            selectedAssets={{ fiat, crypto }}
            maxSavings={screen.maxSavings}
            isQuoteFetched={screen.isQuoteFetched}
            showLoading={screen.showLoading}
          />
        }
        scrollEnabled
      >
        <View style={styles.cards}>
          {children}
          {fiat && (
            <PaymentMethodsButton
              paymentMethodsIsLoading={screen.paymentMethodsIsLoading}
              selectedPaymentMethod={selectedPaymentMethod}
              bottomSheetModalRef={bottomSheetModalRef}
            />
          )}
        </View>
      </PageLayout>
      <PaymentMethods
        bottomSheetModalRef={bottomSheetModalRef}
        selectedAssets={selectedAssets}
        paymentMethodList={screen.paymentMethodList}
        selectedPaymentMethod={selectedPaymentMethod}
        setSelectedPaymentMethod={screen.handleChangePaymentMethod}
      />
    </>
  )
}

const styles = StyleSheet.create({ cards: { gap: space('spacing_8'), marginTop: space('spacing_20') } })
