import { useState } from 'react'
import type { BankAccountDetails } from '@/features/buy/bankAccountApi'
import { setClipboardText } from '@/platform/clipboard'
import { ParentModal } from '@/ui/modals/ParentModal'
import { buttonIcon } from '@/ui/primitives/buttonIcon'
import { ComponentContainerList, type ContainerListRow } from '@/ui/rows/ComponentContainerList'
import { createToastChannel } from '@/ui/toasts/toastChannel'
import { ToastHost } from '@/ui/toasts/ToastHost'
import { renderToaster } from '@/ui/toasts/toasts'
import { styles as toastStyles } from '@/ui/toasts/toasts.styles'
import { addressLine } from './bankAddress'

type BankOfAccount = Pick<BankAccountDetails, 'bicSwiftCode' | 'bankName' | 'bankAddress'>

/** The bank behind the account. The sheet covers the app's toasts, so it shows its own. */
export function BICandAddressModal({ bicSwiftCode, bankName, bankAddress }: BankOfAccount) {
  const [toasts] = useState(createToastChannel)

  async function copy(label: string, value: string) {
    const isCopied = await setClipboardText(value)
    const message = isCopied ? `${label} copied` : 'Something went wrong'
    toasts.show({
      content: renderToaster({ message, type: 'error', icon: isCopied && buttonIcon('copy') }),
      style: toastStyles.toasterContainer,
    })
  }

  const row = (label: string, value = ''): ContainerListRow => ({
    label,
    value,
    // Without details there is nothing to copy.
    onPress: () => value && void copy(label, value),
  })

  return (
    <>
      <ParentModal title="BIC and Address">
        <ComponentContainerList
          copyEnabled
          list={[
            row('BIC', bicSwiftCode),
            row('Bank name', bankName),
            row('Address', addressLine(bankAddress)),
          ]}
        />
      </ParentModal>
      <ToastHost channel={toasts} />
    </>
  )
}
