import { object, string } from 'yup'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import { chainNameOf } from '@/features/customer/wallet/walletTokens'
import { useReviewOpening } from '@/features/wallet/review/useReviewOpening'
import { useBottomSheetModal } from '@/services/messageSheet/messageSheetStore'
import { navigate } from '@/services/navigation/navigate'
import type { LayoutRouteParams, ParamsOf } from '@/services/navigation/routeParams'
import { ROUTES } from '@/services/navigation/routes'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { useGetAvailableChains } from '@/services/user/chainApi'
import { pasteInto } from '@/ui/inputs/pasteInto'
import { useFormWithSchema } from '@/ui/inputs/useFormWithSchema'
import { backButton } from '@/ui/layout/backButton'
import type { PageLayoutButtonProps } from '@/ui/layout/pageLayoutProps'
import { buttonIcon } from '@/ui/primitives/buttonIcon'
import { errorAlert } from '@/ui/toasts/toasts'

/** Only requires an entry. The backend checks the address, because it knows every kind. */
const schema = object({ walletAddress: string().required() })

type Params = Partial<ParamsOf<'MAGIC_WALLET_WITHDRAW_SELECT_WALLET'>> & LayoutRouteParams

/** The amount page always sets the account, even if only to `null`. */
const hasAmount = ({ accountCurrency }: Params) => accountCurrency !== undefined

/** Null if a link has opened the page without an amount. It must not reuse the amount of an earlier transfer. */
export const useAddressOpening = () =>
  useReviewOpening<Params>(useRouteParams<'MAGIC_WALLET_WITHDRAW_SELECT_WALLET'>(), hasAmount)

export function useMagicWalletWithdrawSelectWallet() {
  const accountCurrency = useAddressOpening()?.params.accountCurrency ?? null
  const { data: chains } = useGetAvailableChains()
  const ownAddress = useMagicWalletStore.use.userMagicWallet()?.address
  const { asset } = useMagicWalletStore.use.withdrawState()
  const setWithdrawState = useMagicWalletStore.use.setWithdrawState()
  const showModalWithMessage = useBottomSheetModal.use.showModalWithMessage()
  const methods = useFormWithSchema(schema, { defaultValues: { walletAddress: '' } })
  const walletAddress = methods.watch('walletAddress')

  const review = methods.handleSubmit(({ walletAddress: address }) => {
    if (address === ownAddress) {
      return showModalWithMessage({
        type: 'error',
        message: 'Invalid address',
        subMessage: 'You cannot send to your own address',
      })
    }
    setWithdrawState('destinationAddress', address)
    navigate(ROUTES.MAGIC_WALLET_WITHDRAW_REVIEW, { accountCurrency })
  })

  const rightButtonProps: PageLayoutButtonProps = {
    text: 'Review',
    rightIcon: buttonIcon('arrow-right'),
    onPress: () => (walletAddress ? void review() : errorAlert('Please enter a wallet address')),
    testID: 'magic-wallet-withdraw-select-wallet-primary-button',
  }

  return {
    headerTitle: 'Crypto address',
    headerSubtitle: `This transfer is on the ${chainNameOf(asset, chains)} network`,
    rightButtonProps,
    leftButtonProps: backButton,
    methods,
    walletAddress,
    handlePaste: () => void pasteInto(text => methods.setValue('walletAddress', text)),
    handleClear: () => methods.setValue('walletAddress', ''),
  }
}
