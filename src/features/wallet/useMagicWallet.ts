import { selectedChainIdForMagicWallet } from './signing/chain'
import { useWalletCreation } from './setup/useWalletCreation'
import { useWalletLog } from './setup/useWalletLog'
import { useWalletDiagnostics } from './useWalletDiagnostics'
import { useWalletDevActions } from './useWalletDevActions'

export { selectedChainIdForMagicWallet, selectedSignerChainId } from './signing/chain'
export { add0x, remove0x } from './signing/hex'

/** The wallet's operations in the foreground: its creation, and the tools of the developer menu. */
export function useMagicWallet() {
  const walletLog = useWalletLog()
  const creation = useWalletCreation(walletLog)
  const devActions = useWalletDevActions(walletLog, creation.handleRawSign)
  const diagnostics = useWalletDiagnostics(walletLog)
  const { logs, handleAddLogs, handleClearLogs } = walletLog

  return {
    ...creation,
    ...devActions,
    ...diagnostics,
    logs,
    handleAddLogs,
    handleClearLogs,
    selectedChainIdForMagicWallet,
  }
}

export default useMagicWallet
