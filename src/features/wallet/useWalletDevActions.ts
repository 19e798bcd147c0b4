import { useBottomSheetModal } from '@/services/messageSheet/messageSheetStore'
import { showError } from '@/services/messageSheet/showError'
import type { WalletLog } from './setup/useWalletLog'
import { selectedChainIdForMagicWallet, selectedSignerChainId } from './signing/chain'
import { add0x, remove0x } from './signing/hex'
import type { SignRequest } from './signing/signOnce'
import { useWalletOperation } from './signing/useWalletOperation'
import { postEnableCardSigner, postGenerateCardHash, type TransferBody } from './walletApi'
import { useMagicWalletBuildTransferApi } from './walletUnits'

type Sign = (request: SignRequest) => Promise<string | undefined>

/** Makes a transfer and installs the card signer from the developer menu, without the usual screens. */
export function useWalletDevActions({ log }: WalletLog, handleRawSign: Sign) {
  const sign = (message: string) => handleRawSign({ message, chainId: selectedSignerChainId })

  const { confirm, buildHandlers, startOver } = useWalletOperation(
    {
      onAccepted() {
        useBottomSheetModal.getState().showModalWithMessage({
          type: 'success',
          message: 'Transfer created',
          subMessage: 'Your transfer has been successfully set up',
        })
        startOver()
      },
      onFailed: ({ error }) => showError(error),
    },
    sign,
  )
  const transfer = useMagicWalletBuildTransferApi(buildHandlers)

  async function generateCardHash({ chainId }: { chainId: number }) {
    try {
      const { enableHash } = await postGenerateCardHash({ chainId })
      const signature = await sign(remove0x(enableHash))
      if (!signature) return showError(undefined)
      await postEnableCardSigner({ chainId: selectedChainIdForMagicWallet, signature: add0x(signature) })
      log('✅ Card Signer enabled')
    } catch (error) {
      showError(error)
    }
  }

  return {
    buildMagicWalletTransfer: (body: TransferBody) => confirm(() => transfer.buildMagicWalletTransfer(body)),
    generateCardHash,
  }
}
