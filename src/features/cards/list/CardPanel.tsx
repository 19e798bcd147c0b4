import { StyleSheet, View } from 'react-native'
import type { UserCard } from '@/features/customer/cards/cardModel'
import { RecentTransfers } from '@/features/transactions/list/RecentTransfers'
import { Button } from '@/ui/primitives/Button'
import { buttonIcon } from '@/ui/primitives/buttonIcon'
import { Icon, type IconName } from '@/ui/primitives/Icon'
import { IconButton } from '@/ui/primitives/IconButton'
import { calcDesignSize, colors } from '@/ui/tokens'
import { osWallet } from '../osWallet'
import { isFrozen, nextStep } from './cardState'
import { useCardActions } from './useCardActions'
import type { CardsListLogic } from './useCardsList'

const SHOWN_TRANSFERS = 2

const icon = (name: IconName) => <Icon name={name} size={calcDesignSize(20)} color={colors['blue-50']} />

/** The actions for the selected card, and its latest transactions. */
export function CardPanel({ card, logic }: { card: UserCard; logic: CardsListLogic }) {
  const { secrets, freezing, transactionsList, isLoadingTransactions } = logic
  const actions = useCardActions(card, logic)
  const isCardFrozen = isFrozen(card)
  return (
    <View style={styles.panel}>
      <NextStep card={card} actions={actions} />
      <View style={styles.actions}>
        <IconButton
          title="Details"
          icon={icon(secrets.data ? 'eye-off' : 'eye')}
          isLoading={secrets.isLoading}
          onPress={actions.pressDetails}
        />
        <IconButton
          title={isCardFrozen ? 'Unfreeze' : 'Freeze'}
          icon={icon('snowflake')}
          isLoading={freezing.isBusy}
          onPress={actions.pressFreeze}
        />
        <IconButton title="Settings" icon={icon('settings')} onPress={actions.pressSettings} />
      </View>
      <RecentTransfers
        hideHeader
        transactions={transactionsList.slice(0, SHOWN_TRANSFERS)}
        isLoading={isLoadingTransactions}
        showFooterSeeAll={transactionsList.length > SHOWN_TRANSFERS}
      />
    </View>
  )
}

type Actions = ReturnType<typeof useCardActions>

function NextStep({ card, actions }: { card: UserCard; actions: Actions }) {
  const step = nextStep(card)
  if (!step) return null
  const buttons = {
    activate: { buttonText: 'Activate your card', rightIcon: 'arrow-right', onPress: actions.activate },
    'set-password': {
      buttonText: 'Enable online payments',
      rightIcon: 'arrow-right',
      onPress: actions.setPassword,
    },
    'add-to-os-wallet': {
      buttonText: `Add to ${osWallet} Wallet`,
      rightIcon: osWallet === 'Apple' ? 'apple' : 'wallet',
      onPress: actions.openOsWalletGuide,
    },
  } as const
  const { rightIcon, ...button } = buttons[step]
  return (
    <Button
      type="primary"
      buttonTextSize={17}
      {...button}
      rightIcon={buttonIcon(rightIcon)}
      disabled={step === 'add-to-os-wallet' && isFrozen(card)}
    />
  )
}

const styles = StyleSheet.create({
  panel: { gap: calcDesignSize(20), paddingTop: calcDesignSize(16) },
  actions: { flexDirection: 'row', justifyContent: 'space-around' },
})
