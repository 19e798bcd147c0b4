import { TransactionDirectionMap } from '@/features/customer/transactions/transactionModel'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import { useIsP2PEnabled, usePhoneBookAccess } from '@/features/send/recipients/usePhoneBookAccess'
import { trimWalletAddress } from '@/ui/format/numbers'
import type { ContainerListRow } from '@/ui/rows/ComponentContainerList'
import { amountWithSymbol, formatOf } from '../common/detailTexts'
import { ExplorerLink } from '../common/ExplorerLink'
import { idRow, logoRow } from '../common/rows'
import { useLinkedWallets } from '../common/useLinkedWallets'
import { usePolledTransaction } from '../common/usePolledTransaction'
import { counterpartOf } from './counterparts'
import { P2PStatus } from './P2PStatus'

export function useMagicP2PDetails() {
  const { transactionInfo, scrollViewRef } = usePolledTransaction()
  const { sourceMagicPocket: source, destinationMagicPocket: destination } = transactionInfo
  const isNewP2PSendFlowEnabled = useIsP2PEnabled()
  const access = usePhoneBookAccess()
  const userMagicWallet = useMagicWalletStore.use.userMagicWallet()
  const recipients = useMagicWalletStore.use.magicWalletPhoneBookRecipients()
  const { imageAt } = useLinkedWallets()
  const linkedImage = imageAt({ address: transactionInfo.sourceCryptoWallet?.address })

  const direction = TransactionDirectionMap[transactionInfo.direction === 'INBOUND' ? 'INBOUND' : 'OUTBOUND']
  const code = transactionInfo.digitalAssetEquivalent?.symbol
  const format = formatOf(transactionInfo)
  const from = counterpartOf(source, userMagicWallet?.address, recipients)
  const to = counterpartOf(destination, userMagicWallet?.address, recipients)
  const loadingRecipient = !access.initialCheckComplete || access.isLoadingWalletsInformationByPhoneNumber

  const processingFee: ContainerListRow = {
    label: 'Processing Fee',
    value: amountWithSymbol(transactionInfo.processingFee || '0', code, format),
  }

  const p2pTransactionDetailsList: ContainerListRow[] = [
    idRow(transactionInfo.id, 'Transfer ID', 'Order ID'),
    {
      label: direction.titlePrefix,
      value: amountWithSymbol(transactionInfo.mainAmount, code, format),
    },
    processingFee,
  ]
  const transactionInfoFirstList: ContainerListRow[] = [
    logoRow('From', source?.address && trimWalletAddress(source.address), source?.asset?.logoUrl),
    logoRow(
      'To',
      destination?.address && trimWalletAddress(destination.address),
      linkedImage || destination?.asset?.logoUrl,
    ),
  ]
  const paymentDetailsList: ContainerListRow[] = [
    idRow(transactionInfo.id),
    { label: direction.titlePrefix, value: amountWithSymbol(transactionInfo.mainAmount, code) },
    processingFee,
    {
      label: 'Network Fee',
      value: amountWithSymbol(transactionInfo.networkFee, transactionInfo.networkFeeAsset?.symbol),
    },
  ]

  return {
    transactionInfo,
    scrollViewRef,
    direction,
    transactionDirectionTitle: direction.titlePrefix,
    totalSummaryPostfix: direction.totalSummaryPostfix,
    collapseCardProps: {
      disableCollapse: transactionInfo.transactionStepsStatus === 'DONE',
      leftChild: <P2PStatus transaction={transactionInfo} />,
      rightChild: transactionInfo.onchainTransactionHash ? (
        <ExplorerLink hash={transactionInfo.onchainTransactionHash} />
      ) : undefined,
      description: transactionInfo.statusReason,
    },
    transactionInfoFirstList,
    paymentDetailsList,
    p2pTransactionDetailsList,
    from,
    to,
    userMagicWallet,
    accessRequired: access.accessRequired,
    hasPartialAccess: access.hasPartialAccess,
    requestContactsPermission: access.requestContactsPermission,
    isNewP2PSendFlowEnabled,
    loadingRecipient,
    showAllowAccessBanner:
      (access.accessRequired || access.hasPartialAccess) && !loadingRecipient && !from.contact && !to.contact,
  }
}
