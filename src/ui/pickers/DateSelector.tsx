import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { Button } from '../primitives/Button'
import { buttonIcon } from '../primitives/buttonIcon'
import { TitledSheet, type SheetRef } from '../sheets/TitledSheet'
import { calcDesignSize } from '../tokens'
import { toCalendarDay, toDateText, toPastDay } from './calendarDay'
import { DateWheels } from './DateWheels'

interface DateSelectorProps {
  /** The parent component opens the sheet with `present()`. */
  bottomSheetModalRef: SheetRef
  /** Called on "Confirm" with the selected day as "YYYY-MM-DD". */
  onDateSelect: (date: string) => void
}

/** The sheet in which the user selects a day up to today. It opens on the day that the wheels showed last. */
export function DateSelector({ bottomSheetModalRef, onDateSelect }: DateSelectorProps) {
  const [selectedDay, setSelectedDay] = useState(() => toCalendarDay(new Date()))

  const confirm = () => {
    onDateSelect(toDateText(toPastDay(selectedDay, toCalendarDay(new Date()))))
    bottomSheetModalRef.current?.dismiss()
  }

  return (
    <TitledSheet
      bottomSheetModalRef={bottomSheetModalRef}
      title="Select Date"
      // Dragging the content turns the wheels, and does not move the sheet.
      enableContentPanningGesture={false}
      closeTestID="close-date-selector"
    >
      <DateWheels
        selectedDay={selectedDay}
        onTurn={change => setSelectedDay(day => ({ ...day, ...change }))}
      />
      <Button
        type="primary"
        buttonText="Confirm"
        buttonTextSize={17}
        rightIcon={buttonIcon('check')}
        onPress={confirm}
        buttonCustomStyle={styles.button}
      />
    </TitledSheet>
  )
}

const styles = StyleSheet.create({ button: { marginTop: calcDesignSize(16), alignSelf: 'center' } })
