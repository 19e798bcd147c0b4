import { useRef, useState } from 'react'
import { object, string } from 'yup'
import { keyboard } from '@/platform/keyboard'
import { settings } from '@/platform/settings'
import { showError } from '@/services/messageSheet/showError'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { useScreenNavigation } from '@/services/navigation/useScreenNavigation'
import { pasteInto } from '@/ui/inputs/pasteInto'
import { removeWhitespace } from '@/ui/inputs/removeWhitespace'
import { useFormWithSchema } from '@/ui/inputs/useFormWithSchema'
import { backButton } from '@/ui/layout/backButton'
import { errorAlert } from '@/ui/toasts/toasts'
import { usePhantomButton } from '../phantom/usePhantomButton'
import { providerMetadata, sessionParams } from '../wallet-connect-modal/sessionRequest'
import { useOwnWalletSession } from '../wallet-connect-modal/useOwnWalletSession'
import { cleanPeerWalletName } from './cleanPeerWalletName'
import { useConnectedAccount } from './useConnectedAccount'
import { useLinking } from './useLinking'

const schema = object({ walletAddress: string().default('') })

const ownPage = {
  headerTitle: 'Add your wallet',
  headerSubtitle: undefined,
  linkText: 'Link address',
}
const recipientPage = {
  headerTitle: 'Select a wallet',
  headerSubtitle: 'This transfer is on the Arbitrum network',
  linkText: 'Add wallet',
}

export function useSelectWallet() {
  const { newRecipientLabel, customGoBack } = useRouteParams<'SELECT_WALLET'>()
  const isAddNewRecipientFlow = !!newRecipientLabel
  const { linkText, ...page } = isAddNewRecipientFlow ? recipientPage : ownPage
  const { goBack, run } = useScreenNavigation()

  const methods = useFormWithSchema(schema, { defaultValues: { walletAddress: '' } })
  const handleClear = () => methods.setValue('walletAddress', '')
  // If the page stays open, the field has to be emptied. Otherwise the next wallet that connects would be linked with
  // the address that was typed for the last one.
  const { link, isLinking, isReady } = useLinking({ onLinked: handleClear })
  const walletAddress = methods.watch('walletAddress')
  const [searchValue, setSearchValue] = useState('')

  const { provider, isConnected, address } = useOwnWalletSession()
  const { phantomConnectionProps } = usePhantomButton()

  function handleCreateWallet() {
    const account = walletAddress || (isConnected && address)
    if (!account) return void errorAlert('Please enter or select a wallet address')
    const session = provider?.session
    const walletName = cleanPeerWalletName(session?.peer.metadata.name) || 'UNKNOWN'
    // A session that another screen has connected must not end here.
    link(account, walletName, isConnected ? session?.topic : undefined)
  }

  useConnectedAccount(isConnected ? address : undefined, () => {
    if (isReady()) handleCreateWallet()
  })

  const isPhantomLinked = useRef(false)
  useConnectedAccount(phantomConnectionProps.phantomWalletPublicKey?.toBase58(), account => {
    if (isPhantomLinked.current || !isReady()) return
    isPhantomLinked.current = true
    link(account, 'Phantom Wallet')
  })

  return {
    ...page,
    isAddNewRecipientFlow,
    methods,
    walletAddress,
    handleCreateWallet,
    handlePaste: () => void pasteInto(text => methods.setValue('walletAddress', removeWhitespace(text))),
    handleClear,
    leftButtonProps: {
      ...backButton,
      onPress() {
        // A link can pass a string here.
        if (typeof customGoBack === 'function') customGoBack()
        goBack()
      },
    },
    rightButtonProps: { text: linkText, onPress: handleCreateWallet, isLoading: isLinking },
    searchProps: { placeholder: 'Search Wallets', onSearchTextChange: setSearchValue },
    walletConnectProps: {
      projectId: settings.WC_PROJECT_ID,
      providerMetadata,
      sessionParams,
      searchValue,
      onSearch: setSearchValue,
      phantomOnPress() {
        if (isAddNewRecipientFlow) showError('Phantom wallets are not on the Arbitrum network')
        else void phantomConnectionProps.connect()
      },
      handleErrors: (message: string) =>
        run(() => {
          if (!isReady()) return
          keyboard.dismiss()
          showError(message)
        }),
    },
  }
}
