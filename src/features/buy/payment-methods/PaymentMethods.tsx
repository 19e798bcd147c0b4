import { cloneElement, type ReactElement } from 'react'
import { StyleSheet, View } from 'react-native'
import { paymentMethodsLogosMappping } from '@/ui/format/paymentMethods'
import type { SelectedAssets } from '@/ui/inputs/quoteAssets'
import { Badge } from '@/ui/labels/Badge'
import { buttonIcon } from '@/ui/primitives/buttonIcon'
import { Text } from '@/ui/primitives/Text'
import { Touchable } from '@/ui/primitives/Touchable'
import { TitledSheet, type SheetRef } from '@/ui/sheets/TitledSheet'
import { errorAlert } from '@/ui/toasts/toasts'
import { calcDesignSize, colors, space } from '@/ui/tokens'
import type { RampPaymentMethod, RampPaymentMethods } from './paymentMethodsApi'

/** These methods are shown, but can't be chosen yet. */
const COMING_SOON = ['CARD']

interface PaymentMethodsProps {
  bottomSheetModalRef: SheetRef
  /** The currency decides which methods are available. */
  selectedAssets: SelectedAssets
  paymentMethodList: RampPaymentMethods
  selectedPaymentMethod?: RampPaymentMethod
  setSelectedPaymentMethod: (method: RampPaymentMethod) => void
}

/** The sheet where the customer changes the payment method of a purchase or a sale. */
export function PaymentMethods({
  bottomSheetModalRef,
  selectedAssets,
  paymentMethodList,
  selectedPaymentMethod,
  setSelectedPaymentMethod,
}: PaymentMethodsProps) {
  function choose(method: RampPaymentMethod, isSelected: boolean) {
    const isSoon = COMING_SOON.includes(method.paymentMethod)
    if (!isSelected && !isSoon) setSelectedPaymentMethod(method)
    bottomSheetModalRef.current?.dismiss()
    if (isSoon) errorAlert('Coming soon', buttonIcon('info'))
  }

  return (
    <TitledSheet bottomSheetModalRef={bottomSheetModalRef} title="Payment method">
      <View style={styles.rows}>
        {paymentMethodList[selectedAssets.destinationAsset?.symbol ?? '']?.map(method => {
          const isSelected = method.paymentMethod === selectedPaymentMethod?.paymentMethod
          return (
            <Method
              key={method.paymentMethod}
              method={method}
              isSelected={isSelected}
              onPress={() => choose(method, isSelected)}
            />
          )
        })}
      </View>
    </TitledSheet>
  )
}

interface MethodProps {
  method: RampPaymentMethod
  isSelected: boolean
  onPress: () => void
}

function Method({ method, isSelected, onPress }: MethodProps) {
  const { paymentMethod, paymentDisplayName, paymentEta } = method
  const isSoon = COMING_SOON.includes(paymentMethod)
  const icon = paymentMethodsLogosMappping[paymentMethod]?.icon as
    ReactElement<{ color?: string }> | undefined
  return (
    <Touchable
      role="radio"
      aria-checked={isSelected}
      aria-label={`${paymentDisplayName} ${paymentEta}`}
      onPress={onPress}
      style={[styles.row, isSelected && styles.selected, isSoon && styles.soon]}
    >
      {isSelected && (
        <Text size={13} weight="medium" color={colors['blue-50']}>
          Selected
        </Text>
      )}
      <View style={styles.content}>
        {icon && cloneElement(icon, { color: colors[isSelected ? 'blue-50' : 'primary-black'] })}
        <View style={styles.texts}>
          <Text size={17} weight="semi-bold">
            {paymentDisplayName}
          </Text>
          <Text size={15} color={colors['grey-60']}>
            {paymentEta}
          </Text>
        </View>
        {isSoon && (
          <Badge text="Coming soon" color={colors['primary-black']} backgroundColor={colors['grey-20']} />
        )}
      </View>
    </Touchable>
  )
}

const styles = StyleSheet.create({
  rows: { gap: space('spacing_8'), paddingBottom: space('spacing_24') },
  row: {
    gap: space('spacing_4'),
    padding: space('spacing_16'),
    borderRadius: calcDesignSize(20),
    borderWidth: calcDesignSize(0.5),
    borderColor: colors['grey-20'],
    backgroundColor: colors['primary-white'],
  },
  selected: { backgroundColor: colors['blue-5'], borderColor: colors['blue-10'] },
  soon: { opacity: 0.5 },
  content: { flexDirection: 'row', alignItems: 'center', gap: space('spacing_12') },
  texts: { flex: 1, gap: calcDesignSize(2) },
})
