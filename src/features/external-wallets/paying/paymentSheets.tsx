import { StyleSheet } from 'react-native'
import type { MessageRequest } from '@/services/messageSheet/messageSheetStore'
import { trimWalletAddress } from '@/ui/format/numbers'
import { Button } from '@/ui/primitives/Button'
import { buttonIcon } from '@/ui/primitives/buttonIcon'
import { calcDesignSize } from '@/ui/tokens'
import type { Failure } from './paymentMachine'

type Choice = 'tryAgain' | 'byHand' | 'restart' | 'link'

interface Shown {
  failure: Failure
  /** The message of the wallet or the server. */
  text?: string
  /** The account that has connected. */
  account?: string
  /** The chain that the wallet has to switch to. */
  chainName?: string
  choose: (choice: Choice) => void
}

const NOT_ORDERED = "We couldn't complete your order\n         creation request"
const REFUSED = 'The transaction was refused in the wallet app'

/** The sheet for a failure. If it has buttons, it stays until the customer presses one or closes it. */
export function failureSheet({ failure, text, account, chainName, choose }: Shown): MessageRequest {
  const button = (choice: Choice, buttonText: string, type: 'primary' | 'secondary') => (
    <Button
      key={choice}
      type={type}
      size="x-small"
      buttonCustomStyle={styles.button}
      buttonText={buttonText}
      onPress={() => choose(choice)}
    />
  )
  const warning = (message: string, subMessage: string): MessageRequest => ({
    type: 'warning',
    message,
    subMessage,
    disableTimer: true,
    confirmationButtons: [
      button('byHand', 'Manual transfer', 'secondary'),
      button('tryAgain', 'Try again', 'primary'),
    ],
  })

  switch (failure) {
    case 'notOrdered':
      return { type: 'error', message: 'Failed to create order', subMessage: text || NOT_ORDERED }
    case 'unusable':
    case 'notLinked':
      return { type: 'error', message: 'Error', subMessage: text }
    case 'notConnected':
      return warning('Wallet connection refused', text || 'The connection was refused in the wallet app')
    case 'timeout':
      return warning('Wallet connection refused', 'Timeout error')
    case 'wrongWallet':
      return {
        ...warning(
          'Incorrect wallet',
          'The wallet you’ve attempted to connect is different than the selected wallet',
        ),
        confirmationButtons: [
          button('restart', 'Restart', 'secondary'),
          button('link', `Connect ${trimWalletAddress(account)}`, 'primary'),
        ],
      }
    case 'network':
      return warning('Please switch network', `Change the network in your wallet to ${chainName} manually`)
    case 'noResponse':
      return warning('We got no answer', 'Check in your wallet app whether it has paid before you try again')
    case 'noHash':
      return { type: 'warning', message: 'Transaction refused', subMessage: REFUSED }
    case 'refused':
      return warning('Transaction refused', text || REFUSED)
  }
}

export const successSheet = (title: string): MessageRequest => ({
  type: 'success',
  message: title,
  subMessage: 'We’ll notify you when the funds arrive',
  ctaButton: (
    <Button type="primary" size="x-small" buttonText="Track" rightIcon={buttonIcon('arrow-right')} />
  ),
})

/** Wide enough for a short address. */
const styles = StyleSheet.create({ button: { width: calcDesignSize(152) } })
