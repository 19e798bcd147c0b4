import { StyleSheet, View } from 'react-native'
import { Text } from '@/ui/primitives/Text'
import { Touchable } from '@/ui/primitives/Touchable'
import { calcDesignSize, colors } from '@/ui/tokens'
import { WalletDetailsType } from '../walletTypes'

const options = Object.values(WalletDetailsType)

interface DetailTabsProps {
  selected: string
  onSelect: (type: string) => void
}

export const DetailTabs = ({ selected, onSelect }: DetailTabsProps) => (
  <View style={styles.track} role="tablist">
    {options.map((type, index) => {
      const isSelected = type === selected
      return (
        <Touchable
          key={type}
          role="tab"
          aria-selected={isSelected}
          testID={`${type}-${index}`}
          onPress={() => onSelect(type)}
          style={[styles.segment, isSelected && styles.selected]}
        >
          <Text size={15} weight="medium" color={colors[isSelected ? 'primary-black' : 'grey-60']}>
            {type}
          </Text>
        </Touchable>
      )
    })}
  </View>
)

const styles = StyleSheet.create({
  track: {
    flexDirection: 'row',
    padding: calcDesignSize(4),
    borderRadius: calcDesignSize(12),
    backgroundColor: colors['grey-20'],
  },
  segment: {
    flex: 1,
    alignItems: 'center',
    paddingVertical: calcDesignSize(8),
    borderRadius: calcDesignSize(10),
  },
  selected: {
    backgroundColor: colors['primary-white'],
    boxShadow: '0px 2px 6px rgba(0, 0, 0, 0.12)',
  },
})
