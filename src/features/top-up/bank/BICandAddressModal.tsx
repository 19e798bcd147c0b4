import type { BankAccountDetails } from '@/features/customer/banking/bankAccountApi'
import { addressLine } from '@/features/kyc/bankAddress'
import { setClipboardText } from '@/platform/clipboard'
import { ParentModal } from '@/ui/modals/ParentModal'
import { buttonIcon } from '@/ui/primitives/buttonIcon'
import { ComponentContainerList, type ContainerListRow } from '@/ui/rows/ComponentContainerList'
import { useSheetToasts } from '@/ui/toasts/useSheetToasts'

type BankOfAccount = Pick<BankAccountDetails, 'bicSwiftCode' | 'bankName' | 'bankAddress'>

/** Details of the bank that keeps the account. */
export function BICandAddressModal({ bicSwiftCode, bankName, bankAddress }: BankOfAccount) {
  const { errorAlert, toastHost } = useSheetToasts()

  async function copy(label: string, value: string) {
    const isCopied = await setClipboardText(value)
    errorAlert(isCopied ? `${label} copied` : 'Something went wrong', isCopied && buttonIcon('copy'))
  }

  const row = (label: string, value = ''): ContainerListRow => ({
    label,
    value,
    // Without a value there is nothing to copy.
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
      {toastHost}
    </>
  )
}
