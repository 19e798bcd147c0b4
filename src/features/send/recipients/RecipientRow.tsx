import { RecipientType } from '@/features/customer/people/recipientModel'
import { Icon } from '@/ui/primitives/Icon'
import { calcDesignSize, colors } from '@/ui/tokens'
import { ExternalWalletRecipientListItem } from './ExternalWalletRecipientListItem'
import { PhoneBookRecipientListItem } from './PhoneBookRecipientListItem'
import type { Recipient } from './recipients'
import { WidgetStateLabel } from './WidgetStateLabel'

interface RecipientRowProps {
  recipient: Recipient
  isLast: boolean
  onPress: () => void
}

const SendAgain = () => (
  <WidgetStateLabel
    state="success"
    label="Send again"
    leftIcon={<Icon name="repeat" size={calcDesignSize(14)} color={colors['green-50']} />}
  />
)

/** One person or wallet in the list of recipients. */
export function RecipientRow({ recipient, isLast, onPress }: RecipientRowProps) {
  const row = {
    onPress,
    showBottomBorder: !isLast,
    ...(recipient.sendAgain ? { rightChild: <SendAgain /> } : { showArrow: true }),
  }
  switch (recipient.type) {
    case RecipientType.PHONE_BOOK:
      return <PhoneBookRecipientListItem {...row} phoneBookRecipient={recipient} />
    case RecipientType.CRYPTO_WALLET:
      return (
        <ExternalWalletRecipientListItem
          {...row}
          walletName={recipient.label}
          walletAddress={recipient.externalCryptoWallet?.address}
        />
      )
  }
}
