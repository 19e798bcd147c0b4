import type { ReactElement } from 'react'
import { StyleSheet } from 'react-native'
import { ListItem } from '@/ui/lists/ListItem'
import { ComponentContainer } from '@/ui/rows/ComponentContainer'
import { Icon } from '@/ui/primitives/Icon'
import { calcDesignSize, colors, space } from '@/ui/tokens'

export interface Option {
  paymentMethod: string
  /** Shown above the selected option. */
  preTitle: string
  icon?: ReactElement
  title: string
  subtitle: string
  isSelected: boolean
  onPress: () => void
}

/** The payment methods, one of which is selected. */
export const OptionsList = ({ options, loading = false }: { options?: Option[]; loading?: boolean }) => (
  <ComponentContainer customStyle={styles.card}>
    {loading || !options
      ? [0, 1, 2].map(index => (
          <ListItem
            key={index}
            loading
            title=" "
            subtitle=" "
            leftChild={<Icon name="circle" />}
            style={styles.row}
          />
        ))
      : options.map(({ isSelected, ...option }, index) => (
          <ListItem
            key={`${option.title}${option.subtitle}${index}`}
            type="option"
            testID={option.paymentMethod}
            preTitle={isSelected ? option.preTitle : undefined}
            leftChild={option.icon}
            title={option.title}
            subtitle={option.subtitle}
            onPress={option.onPress}
            style={[styles.row, isSelected && styles.selected]}
          />
        ))}
  </ComponentContainer>
)

const styles = StyleSheet.create({
  card: { gap: space('spacing_4'), padding: space('spacing_8') },
  row: {
    padding: space('spacing_12'),
    borderRadius: calcDesignSize(12),
    backgroundColor: colors['primary-white'],
  },
  selected: { backgroundColor: '#E4EFFF80' },
})
