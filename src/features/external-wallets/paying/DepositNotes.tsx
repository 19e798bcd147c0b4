import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Icon, type IconName } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { calcDesignSize, colors, space } from '@/ui/tokens'

export interface DepositNote {
  icon: IconName
  text: ReactNode
  isWarning?: boolean
}

/** Tells the customer as which asset a bank transfer arrives. */
export const landsAs = (symbol: string): DepositNote => ({
  icon: 'coins',
  text: (
    <>
      Your funds will land as{' '}
      <Text size={15} weight="semi-bold" color={colors['blue-50']}>
        {symbol}
      </Text>
    </>
  ),
})

export const ONLY_EUROS: DepositNote = { icon: 'circle-alert', text: 'Only transfer in EUR' }

export const UNTIL_IT_ARRIVES: DepositNote[] = [
  { icon: 'bell', text: 'We’ll notify you when funds arrive' },
  { icon: 'smartphone', text: 'Track progress in the app' },
]

export const AFTER_THE_TRANSFER: DepositNote[] = [
  { icon: 'clock', text: 'Funds should arrive within 1 business day' },
  ...UNTIL_IT_ARRIVES,
]

/** Notes below the details of a transfer that the customer makes outside of this app. */
export const DepositNotes = ({
  notes,
  textSize = 15,
}: {
  notes: readonly DepositNote[]
  textSize?: number
}) => (
  <View style={styles.notes}>
    {notes.map(({ icon, text, isWarning }, index) => {
      const color = colors[isWarning ? 'red-50' : 'grey-60']
      return (
        <View key={index} style={styles.note}>
          <Icon name={icon} size={calcDesignSize(20)} color={color} />
          <Text size={textSize} weight="semi-bold" color={color} style={styles.text}>
            {text}
          </Text>
        </View>
      )
    })}
  </View>
)

const styles = StyleSheet.create({
  notes: { gap: space('spacing_8') },
  note: { flexDirection: 'row', alignItems: 'center', gap: space('spacing_8') },
  text: { flex: 1 },
})
