import { StyleSheet, View } from 'react-native'
import { keyboard } from '@/platform/keyboard'
import { paymentMethodsLogosMappping } from '@/ui/format/paymentMethods'
import { Icon } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { Touchable } from '@/ui/primitives/Touchable'
import type { SheetRef } from '@/ui/sheets/TitledSheet'
import { SkeletonPlaceholder } from '@/ui/skeletons/SkeletonPlaceholder'
import { calcDesignSize, colors, space } from '@/ui/tokens'
import type { RampPaymentMethod } from './paymentMethodsApi'

interface PaymentMethodsButtonProps {
  paymentMethodsIsLoading: boolean
  selectedPaymentMethod?: RampPaymentMethod
  /** Ref of the sheet that the button opens. */
  bottomSheetModalRef: SheetRef
  customDisplayName?: string
}

/** Shows the payment method of a purchase or a sale, and opens the sheet to change it. */
export function PaymentMethodsButton({
  paymentMethodsIsLoading,
  selectedPaymentMethod: method,
  bottomSheetModalRef,
  customDisplayName,
}: PaymentMethodsButtonProps) {
  if (paymentMethodsIsLoading) return <SkeletonPlaceholder styleProps={styles.skeleton} />
  const name = customDisplayName ?? method?.paymentDisplayName ?? ''
  return (
    <Touchable
      aria-label={`Payment method ${name}`}
      onPress={() => {
        keyboard.dismiss()
        bottomSheetModalRef.current?.present()
      }}
      style={styles.row}
      testID={`${name}-payment-method`}
    >
      <View style={styles.texts}>
        <Text size={15} color={colors['grey-60']}>
          Payment method
        </Text>
        <View style={styles.method}>
          {paymentMethodsLogosMappping[method?.paymentMethod ?? '']?.icon}
          <Text size={17} weight="semi-bold" numberOfLines={1} style={styles.name}>
            {name}
          </Text>
        </View>
      </View>
      <Icon name="chevron-right" size={calcDesignSize(20)} color={colors['grey-50']} />
    </Touchable>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: space('spacing_16'),
    borderRadius: calcDesignSize(20),
    borderWidth: calcDesignSize(0.5),
    borderColor: colors['grey-20'],
    backgroundColor: colors['primary-white'],
  },
  texts: { flex: 1, gap: space('spacing_4') },
  method: { flexDirection: 'row', alignItems: 'center', gap: space('spacing_8') },
  name: { flexShrink: 1 },
  skeleton: { width: '100%', height: calcDesignSize(80), borderRadius: calcDesignSize(20) },
})
