import { useEffect, useState } from 'react'
import { StyleSheet, TextInput as PlatformTextInput, View } from 'react-native'
import { selectedSignerChainId, useMagicWallet } from '@/features/wallet/useMagicWallet'
import { askDialog } from '@/platform/dialogs'
import { isDevMenuAllowed } from '@/services/flags/devMenuAccess'
import { secureStorage } from '@/services/storage/secureStorage'
import { LOCAL_STORAGE_KEYS } from '@/services/storage/storageKeys'
import { PageLayout } from '@/ui/layout/PageLayout'
import { Button } from '@/ui/primitives/Button'
import { Text } from '@/ui/primitives/Text'
import { GoBack } from '@/ui/screens/GoBack'
import { errorAlert } from '@/ui/toasts/toasts'
import { calcDesignSize, colors } from '@/ui/tokens'
import { ConsoleLogViewer } from './ConsoleLogViewer'
import { useMagicWalletDevMenu } from './useMagicWalletDevMenu'

/** Every backend of the product has this asset. */
const TEST_ASSET = '22ae5840-48e6-4077-ab0a-25d1c1a6cc2d'

const modalProps = { headerTitle: 'Ziduz Odorid Dev Menu', hideCloseButton: true }

/**
 * Tools to inspect and repair the wallet by hand. A link can open this screen, so it checks by itself who may see it.
 */
export function MagicWalletDevMenu() {
  const [isAllowed, setIsAllowed] = useState<boolean>()
  useEffect(() => void isDevMenuAllowed().then(setIsAllowed), [])
  if (isAllowed === undefined) return <PageLayout modalProps={modalProps} />
  return isAllowed ? <WalletTools /> : <GoBack />
}

async function promptForMessage() {
  const answer = await askDialog({
    title: 'Enter message',
    message: 'Enter your message to sign',
    fields: [{ name: 'message', label: 'Message' }],
    buttons: [
      { key: 'cancel', text: 'Cancel', style: 'cancel' },
      { key: 'ok', text: 'OK' },
    ],
  })
  return answer?.button === 'ok' ? answer.values.message : undefined
}

function WalletTools() {
  const wallet = useMagicWallet()
  const { handleAddLogs } = wallet
  const passwords = useMagicWalletDevMenu({ handleAddLogs })
  const [amount, setAmount] = useState('')
  const [address, setAddress] = useState('')

  async function signHash() {
    const message = await promptForMessage()
    if (message !== undefined) await wallet.handleRawSign({ message, chainId: selectedSignerChainId })
  }

  /** Never logs what is stored under a secret key. */
  function logStorage() {
    const harmless: string[] = Object.values(LOCAL_STORAGE_KEYS.insecure)
    for (const key of secureStorage.getAllKeys()) {
      if (harmless.includes(key)) handleAddLogs(`${key}: ${secureStorage.get(key)}`)
    }
  }

  function transfer() {
    if (!amount || !address) return errorAlert('Please enter amount and destination address')
    wallet.buildMagicWalletTransfer({
      assetId: TEST_ASSET,
      amount: Number(amount),
      destinationAddress: address,
    })
  }

  const tools: [string, () => unknown][] = [
    ['pass from cloud', passwords.handleReadFromCloud],
    ['Backup Info', wallet.handleGetBackupShareMetadata],
    ['pass from storage', passwords.handleReadFromStorage],
    ['Get Addresses', wallet.handleGetWalletAddress],
    ['Get Services', wallet.handleGetAllGenericPasswordServices],
    ['rm password', wallet.removeBackupPasswordFromStorage],
    ['Remove CP', wallet.removeLastCodePushUpdate],
    ['Clear Keychain', wallet.handleClearKeychain],
    ['Sign Hash', signHash],
    ['Log Storage', logStorage],
  ]

  return (
    <PageLayout
      modalProps={modalProps}
      scrollEnabled
      hideFooterExtraSpace
      contentContainerStyle={styles.page}
    >
      <View style={styles.tools}>
        {tools.map(([name, run]) => (
          <View key={name} style={styles.tool}>
            <Button
              type="primary"
              size="x-small"
              buttonText={name}
              buttonTextSize={17}
              onPress={() => void run()}
              buttonCustomStyle={styles.button}
            />
          </View>
        ))}
      </View>
      <Text textAlign="center">{'-'.repeat(28)}</Text>
      <View style={styles.form}>
        <Field placeholder="Amount" value={amount} onChangeText={setAmount} />
        <Field placeholder="Destination Address" value={address} onChangeText={setAddress} />
        <Button
          type="primary"
          size="x-small"
          buttonText="Transfer"
          buttonTextSize={17}
          onPress={transfer}
          buttonCustomStyle={[styles.button, styles.transfer]}
        />
      </View>
      <ConsoleLogViewer logs={wallet.logs} clearLogs={wallet.handleClearLogs} />
    </PageLayout>
  )
}

interface FieldProps {
  placeholder: string
  value: string
  onChangeText: (text: string) => void
}

const Field = (props: FieldProps) => (
  <PlatformTextInput
    {...props}
    aria-label={props.placeholder}
    testID="search-input"
    placeholderTextColor={colors['grey-60']}
    cursorColor={colors['primary-black']}
    autoCapitalize="none"
    autoCorrect={false}
    style={styles.field}
  />
)

const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  tools: { flexDirection: 'row', flexWrap: 'wrap', marginTop: calcDesignSize(8) },
  tool: { width: '50%', alignItems: 'center', marginBottom: calcDesignSize(8) },
  button: { width: 'auto', paddingHorizontal: calcDesignSize(16) },
  form: { alignItems: 'center', gap: calcDesignSize(8), marginTop: calcDesignSize(6) },
  field: {
    width: '70%',
    height: calcDesignSize(40),
    paddingHorizontal: calcDesignSize(12),
    borderRadius: calcDesignSize(12),
    backgroundColor: '#E7E7EA',
    fontSize: calcDesignSize(17),
  },
  transfer: { marginTop: calcDesignSize(22) },
})
