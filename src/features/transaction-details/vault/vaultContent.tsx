import type { TransactionGroup } from '@/features/customer/transactions/transactionModel'
import { getTransactionMetaData } from '@/features/transactions/rows/transactionRow'
import { formatFractionBasedOnDecimals } from '@/ui/format/numbers'
import type { InfromationModalContent } from '@/ui/modals/InfromationModal'
import { amountWithSymbol, MISSING } from '../common/detailTexts'
import { logoRow } from '../common/rows'
import { stepRows } from '../common/stepRows'
import { DepositedInfoModalContent } from './DepositedInfoModalContent'

interface VaultTexts {
  headerTitle: (currency: string) => string
  /** The server's names for the two steps. */
  steps: [confirming: string, arriving: string]
  arrived: string
  paid: string
  received: string
}

const deposit: VaultTexts = {
  headerTitle: currency => `${currency} → Vault`,
  steps: ['Confirming deposit', 'Deposit in your Zorvi Vault'],
  arrived: 'We’ve confirmed the deposit, it’s now in your Zorvi Vault',
  paid: 'Pay',
  received: 'Deposited',
}

const withdrawal: VaultTexts = {
  headerTitle: currency => `Vault → ${currency}`,
  steps: ['Confirming withdrawal', 'Deposit in your Zorvi Wallet'],
  arrived: 'We’ve confirmed the deposit, it’s now in your Zorvi Wallet',
  paid: 'Withdraw',
  received: 'Withdrawn',
}

/** The content for a vault deposit or a vault withdrawal. */
export function vaultContent(
  group: TransactionGroup,
  isWithdrawFlow: boolean,
  explain: (content: InfromationModalContent) => void,
) {
  const texts = isWithdrawFlow ? withdrawal : deposit
  const { mainAmount, mainAmountAsset, secondaryAmount, secondaryAmountAsset } = group
  const walletAsset = isWithdrawFlow ? secondaryAmountAsset : mainAmountAsset
  // The sign of the amount depends on `flow`, the list that the page was opened from.
  const { topValue = MISSING, customAmount = MISSING } = getTransactionMetaData(group, group.flow)
  return {
    headerTitle: texts.headerTitle(group.digitalAssetEquivalent?.symbol ?? ''),
    amount: mainAmount ? topValue : MISSING,
    transactionSteps: stepRows(group, [
      {
        icon: 'clock',
        name: texts.steps[0],
        selectedDesc: 'We’ve initiated the deposit, smart contracts will confirm it shortly',
      },
      { icon: isWithdrawFlow ? 'wallet' : 'vault', name: texts.steps[1], selectedDesc: texts.arrived },
    ]),
    detailsList: [
      logoRow('Token', walletAsset?.symbol, walletAsset?.logoUrl),
      logoRow('Network', walletAsset?.chainName, walletAsset?.chainLogoUrl),
      logoRow('Provider', group.provider, group.providerLogoUrl),
    ],
    amountsList: [
      {
        label: texts.paid,
        value: amountWithSymbol(mainAmount, mainAmountAsset?.symbol, formatFractionBasedOnDecimals),
      },
      { label: 'Fees', value: amountWithSymbol(group.processingFee || '0', secondaryAmountAsset?.symbol) },
    ],
    total: {
      label: texts.received,
      value: secondaryAmount ? customAmount : MISSING,
      onInformationPress: () =>
        explain({
          title: `How can the "${texts.paid.toLowerCase()}" and "deposited" amounts be different?`,
          customContent: <DepositedInfoModalContent isWithdrawFlow={isWithdrawFlow} />,
        }),
    },
  }
}
