import { useEffect, useState } from 'react'
import { ZorviProcessingFeeModal } from '@/features/buy/FeeModals'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import { chainNameOf } from '@/features/customer/wallet/walletTokens'
import { useBottomSheetModal } from '@/services/messageSheet/messageSheetStore'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { useGetAvailableChains } from '@/services/user/chainApi'
import { amountText } from '@/ui/inputs/amountEntry'
import { LabelWithIcon } from '@/ui/labels/LabelWithIcon'
import { backButton } from '@/ui/layout/backButton'
import type { PageLayoutButtonProps } from '@/ui/layout/pageLayoutProps'
import { buttonIcon } from '@/ui/primitives/buttonIcon'
import type { ContainerListRow } from '@/ui/rows/ComponentContainerList'
import { errorAlert } from '@/ui/toasts/toasts'
import { ExternalWalletRecipientListItem } from '../recipients/ExternalWalletRecipientListItem'
import { OwnWallet } from '../recipients/OwnWallet'
import { EditTransferNoteModal } from './EditTransferNoteModal'
import { transferOf } from './transfer'
import { useSendTransfer } from './useSendTransfer'

const NOTE = 'Sent from Zorvi'

const FEE = 'Processing fees cover the cost of sending money on the blockchain and handling the payment.'

export function useMagicWalletWithdrawReview() {
  const params = useRouteParams<'MAGIC_WALLET_WITHDRAW_REVIEW'>()
  // The transfer stays as shown, even if a link starts another one above this page.
  const [transfer] = useState(() => transferOf(params, useMagicWalletStore.getState()))
  const { amount, exactAmount, asset, currency, destinationAddress } = transfer
  const { phoneBookRecipient, cryptoWalletRecipient } = transfer
  const { transferNote } = useMagicWalletStore.use.withdrawState()
  const { data: chains } = useGetAvailableChains()
  const setWithdrawState = useMagicWalletStore.use.setWithdrawState()
  const showModalWithComponent = useBottomSheetModal.use.showModalWithComponent()
  const isVisibleWithComponent = !!useBottomSheetModal.use.isVisibleWithComponent()

  useEffect(() => setWithdrawState('transferNote', NOTE), [setWithdrawState])

  const sendingValue = amountText(amount, currency)
  const { send, isLoading } = useSendTransfer(sendingValue)

  function confirm() {
    if (!asset?.assetId) return errorAlert('Please select a token')
    if (exactAmount === undefined) return errorAlert('Please enter an amount')
    if (!destinationAddress) return errorAlert('Please enter a wallet address')
    send({ assetId: asset.assetId, amount: exactAmount, destinationAddress, note: transferNote })
  }

  const rightButtonProps: PageLayoutButtonProps = {
    text: `Send ${amount} ${currency}`,
    rightIcon: buttonIcon('send'),
    isPayment: true,
    isLoading,
    onPress: confirm,
    testID: 'magic-wallet-withdraw-review-primary-button',
  }

  const feesList: ContainerListRow[] = [
    {
      label: 'Processing Fee',
      value: `0 ${currency}`,
      onLeftInformationPress: () =>
        showModalWithComponent(<ZorviProcessingFeeModal customDescription={FEE} />),
    },
  ]
  const fromList: ContainerListRow[] = [{ label: 'From', valueChild: <OwnWallet /> }]
  const networkList: ContainerListRow[] = [
    {
      label: 'To',
      valueChild: (
        <ExternalWalletRecipientListItem
          walletName={cryptoWalletRecipient?.label || 'External Wallet'}
          walletAddress={destinationAddress}
          disabled
        />
      ),
    },
    {
      label: 'Network',
      valueChild: <LabelWithIcon selectedAsset={asset} customText={chainNameOf(asset, chains)} />,
    },
  ]
  const etaList: ContainerListRow[] = [{ label: 'Estimated arrival', value: 'Less than 5s' }]

  return {
    headerTitle: 'Review transfer',
    rightButtonProps,
    leftButtonProps: backButton,
    sendingValue,
    feesList,
    fromList,
    networkList,
    etaList,
    phoneBookRecipient,
    onEditNotePress: () => showModalWithComponent(<EditTransferNoteModal />),
    isVisibleWithComponent,
    transferNote,
  }
}
