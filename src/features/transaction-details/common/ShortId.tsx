import { StyleSheet, View } from 'react-native'
import { handleCopy } from '@/ui/helpers/copy'
import { Icon } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { Touchable } from '@/ui/primitives/Touchable'
import { calcDesignSize, colors, figureFont, space } from '@/ui/tokens'
import { MISSING } from './detailTexts'

interface ShortIdProps {
  id?: string
  /** The name of the id in the message that it was copied. */
  label?: string
}

/** The first characters of an id, and a button that copies the whole id. */
export function ShortId({ id, label = 'Order ID' }: ShortIdProps) {
  if (!id) return <Text size={17}>{MISSING}</Text>
  return (
    <View style={styles.row}>
      <Text size={17} weight="medium" color={colors['blue-50']} style={styles.id}>
        {`${id.slice(0, 5)}...`}
      </Text>
      <Touchable aria-label={`Copy ${label}`} hitSlop={10} onPress={() => void handleCopy(label, id)}>
        <Icon name="copy" size={calcDesignSize(24)} color={colors['blue-50']} />
      </Touchable>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: space('spacing_8') },
  id: figureFont,
})
