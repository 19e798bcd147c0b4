import { useEffect, useEffectEvent, useState } from 'react'
import { View } from 'react-native'
import { MONTHS } from '../format/dates'
import { calcDesignSize } from '../tokens'
import { lastDayOf, toCalendarDay, toPastDay, type CalendarDay } from './calendarDay'
import { styles } from './DateWheels.styles'
import { Wheel } from './Wheel'

const FIRST_YEAR = 1900
const days = Array.from({ length: 31 }, (_, index) => String(index + 1))

/** How long the wheels stand still before they turn back from a day that can't be selected, in milliseconds. */
const REST_TIME = 250

interface DateWheelsProps {
  /** The day under the mark. While the wheels turn, it can be a day that does not exist. */
  selectedDay: CalendarDay
  onTurn: (change: Partial<CalendarDay>) => void
}

/** Wheels for day, month and year. They turn back from a day that is after today or does not exist. */
export function DateWheels({ selectedDay, onTurn }: DateWheelsProps) {
  const [today] = useState(() => toCalendarDay(new Date()))
  const { day, month, year } = selectedDay

  const turnBack = useEffectEvent(() => onTurn(toPastDay(selectedDay, today)))
  useEffect(() => {
    const timer = setTimeout(() => turnBack(), REST_TIME)
    return () => clearTimeout(timer)
  }, [day, month, year])

  const years = Array.from({ length: today.year - FIRST_YEAR + 1 }, (_, index) => String(FIRST_YEAR + index))
  return (
    <View style={styles.wheels}>
      <View style={styles.mark} />
      <Wheel
        name="Day"
        labels={days}
        index={day - 1}
        onTurn={index => onTurn({ day: index + 1 })}
        end={lastDayOf(month, year, today)}
        width={calcDesignSize(64)}
      />
      <Wheel
        name="Month"
        labels={MONTHS}
        index={month}
        onTurn={index => onTurn({ month: index })}
        end={year === today.year ? today.month + 1 : undefined}
        width={calcDesignSize(150)}
      />
      <Wheel
        name="Year"
        labels={years}
        index={year - FIRST_YEAR}
        onTurn={index => onTurn({ year: FIRST_YEAR + index })}
        width={calcDesignSize(90)}
      />
    </View>
  )
}
