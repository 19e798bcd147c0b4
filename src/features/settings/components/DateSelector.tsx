import { BottomSheetModal, BottomSheetView } from '@gorhom/bottom-sheet'
import { useState, type RefObject } from 'react'
import { StyleSheet, View } from 'react-native'
import { Button } from '@/ui/primitives/Button'
import { buttonIcon } from '@/ui/primitives/buttonIcon'
import { Icon } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { Touchable } from '@/ui/primitives/Touchable'
import { ClosingBackdrop } from '@/ui/sheets/ClosingBackdrop'
import { movesAlways, sheetMovement } from '@/ui/sheets/sheetMovement'
import { SheetOverlay } from '@/ui/sheets/SheetOverlay'
import { calcDesignSize, colors } from '@/ui/tokens'
import { toCalendarDay, toDateText, toPastDay } from './calendarDay'
import { DateWheels } from './DateWheels'

interface DateSelectorProps {
  /** The owner opens the sheet with `present()`. */
  bottomSheetModalRef: RefObject<BottomSheetModal | null>
  /** Called on "Confirm" with the chosen day as "YYYY-MM-DD". */
  onDateSelect: (date: string) => void
}

/** The sheet in which a day of the past is chosen. It opens on the day that was last turned to. */
export function DateSelector({ bottomSheetModalRef, onDateSelect }: DateSelectorProps) {
  const [turned, setTurned] = useState(() => toCalendarDay(new Date()))
  const dismiss = () => bottomSheetModalRef.current?.dismiss()

  const confirm = () => {
    onDateSelect(toDateText(toPastDay(turned, toCalendarDay(new Date()))))
    dismiss()
  }

  return (
    <BottomSheetModal
      ref={bottomSheetModalRef}
      stackBehavior="push"
      enableDynamicSizing
      // The wheels take the movements inside.
      enableContentPanningGesture={false}
      animationConfigs={sheetMovement}
      overrideReduceMotion={movesAlways}
      handleComponent={null}
      backgroundStyle={styles.panel}
      backdropComponent={ClosingBackdrop}
      containerComponent={SheetOverlay}
      accessible={false}
    >
      <BottomSheetView style={styles.content}>
        <View style={styles.header}>
          <Text size={17} color={colors['grey-80']} role="heading">
            Select Date
          </Text>
          <Touchable
            aria-label="Close"
            hitSlop={calcDesignSize(20)}
            onPress={dismiss}
            testID="close-date-selector"
          >
            <Icon name="x" size={calcDesignSize(24)} color={colors['grey-80']} />
          </Touchable>
        </View>
        <DateWheels turned={turned} onTurn={change => setTurned(day => ({ ...day, ...change }))} />
        <Button
          type="primary"
          buttonText="Confirm"
          buttonTextSize={17}
          rightIcon={buttonIcon('check')}
          onPress={confirm}
          buttonCustomStyle={styles.button}
        />
      </BottomSheetView>
    </BottomSheetModal>
  )
}

const styles = StyleSheet.create({
  panel: {
    backgroundColor: colors['primary-grey'],
    borderWidth: 0.5,
    borderColor: colors['grey-50'],
    borderTopLeftRadius: calcDesignSize(48),
    borderTopRightRadius: calcDesignSize(48),
  },
  content: { paddingHorizontal: calcDesignSize(16), paddingBottom: calcDesignSize(16) },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: calcDesignSize(20),
  },
  button: { marginTop: calcDesignSize(16), alignSelf: 'center' },
})
