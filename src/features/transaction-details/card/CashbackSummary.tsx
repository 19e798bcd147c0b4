import { StyleSheet, View } from 'react-native'
import { openCashbackTerms } from '@/features/cards/cashback/CashbackBoostModal'
import type { TransactionGroup } from '@/features/customer/transactions/transactionModel'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { getFiatSymbol } from '@/ui/format/currencies'
import { formatFiatFraction } from '@/ui/format/numbers'
import type { InfromationModalContent } from '@/ui/modals/InfromationModal'
import { Icon } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { ComponentContainer } from '@/ui/rows/ComponentContainer'
import { Information } from '@/ui/rows/Information'
import { calcDesignSize, colors, space } from '@/ui/tokens'
import { MISSING } from '../common/detailTexts'
import { goBackThen } from '@/services/navigation/goBackThen'
import { cashbackStateOf, type CashbackState } from './cashbackState'

const pending: InfromationModalContent = {
  title: 'Why is the cashback pending?',
  content: 'Your cashback is only given to you when the transaction is completed',
}

const reduced: InfromationModalContent = {
  title: 'Why is the cashback amount smaller than expected?',
  content:
    'Your account has a cashback limit of $10/month. We give you cashback at 2% until this limit is reached. Your cashback limit resets every month, can be withdrawn at any time and does not expire.',
}

const notApplicable = (mcc?: string): InfromationModalContent => ({
  title: 'Why is cashback not applicable?',
  customContent: (
    <Text size={17}>
      {
        'Reasons may include: limit reached, incompatible payment, refunded transaction. See full list in our '
      }
      <Text size={17} color={colors['blue-50']} onPress={openCashbackTerms}>
        Cashback T&Cs
      </Text>
      {`\n\nYour transaction's MCC: ${mcc || MISSING}`}
    </Text>
  ),
})

function textsOf(state: CashbackState, { cashback, merchantMcc }: TransactionGroup) {
  switch (state.type) {
    case 'pending':
      return { title: 'Pending', explanation: pending }
    case 'notApplicable':
      return { title: 'Cashback not applicable', explanation: notApplicable(merchantMcc) }
    case 'given':
      return {
        title: getFiatSymbol(cashback?.fiatAsset?.symbol) + formatFiatFraction(state.amount),
        explanation: state.isLessThanDeserved ? reduced : undefined,
      }
  }
}

interface CashbackSummaryProps {
  transactionInfo: TransactionGroup
  setShowInfromationModal: (content: InfromationModalContent) => void
}

/** The cashback of a card payment. If it is pending, missing or reduced, an info button explains why. */
export function CashbackSummary({ transactionInfo, setShowInfromationModal }: CashbackSummaryProps) {
  const { percentage } = useMagicWalletStore.use.magicWalletCashback().cashbackInfo
  const state = cashbackStateOf(transactionInfo)
  if (!state) return null

  const { title, explanation } = textsOf(state, transactionInfo)
  const isGiven = state.type === 'given'
  return (
    <ComponentContainer customStyle={styles.card}>
      <View style={styles.subject}>
        <Icon name="percent" size={calcDesignSize(24)} />
        <Text size={17} style={styles.title}>
          {title}
        </Text>
        {explanation && (
          <Information
            fillColor={colors['primary-black']}
            onPress={() => setShowInfromationModal(explanation)}
          />
        )}
      </View>
      {state.type !== 'notApplicable' && (
        <Text
          size={17}
          color={colors[isGiven ? 'blue-50' : 'grey-60']}
          onPress={isGiven ? () => goBackThen(() => navigate(ROUTES.MAGIC_WALLET_CASHBACK)) : undefined}
        >
          {percentage ? `Cashback • ${percentage}%` : 'Cashback'}
        </Text>
      )}
    </ComponentContainer>
  )
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: space('spacing_8'),
  },
  subject: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, gap: space('spacing_8') },
  title: { flexShrink: 1 },
})
