import { StyleSheet, View } from 'react-native'
import { goBack } from '@/services/navigation/navigate'
import { Icon } from '../primitives/Icon'
import { Text } from '../primitives/Text'
import { Touchable } from '../primitives/Touchable'
import { calcDesignSize, colors, spaces } from '../tokens'
import type { PageLayoutModalProps } from './pageLayoutProps'

export function ModalHeaderRow({
  headerTitle,
  boldHeaderTitle,
  headerTitleColor = colors['primary-black'],
  hideCloseButton,
  onClosePress = goBack,
}: PageLayoutModalProps) {
  return (
    <View style={styles.row}>
      <Text
        size={boldHeaderTitle ? 28 : 17}
        weight={boldHeaderTitle ? 'semi-bold' : 'regular'}
        color={headerTitleColor}
        style={styles.title}
        role="heading"
      >
        {boldHeaderTitle || headerTitle}
      </Text>
      {!hideCloseButton && (
        <Touchable onPress={() => onClosePress()} hitSlop={15} aria-label="Close" testID="closeModal">
          <Icon name="x" size={calcDesignSize(24)} color={colors['grey-80']} />
        </Touchable>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    backgroundColor: colors['primary-grey'],
    flexDirection: 'row',
    gap: calcDesignSize(16),
    justifyContent: 'space-between',
    paddingHorizontal: spaces.spacing_16,
    paddingTop: spaces.spacing_16,
  },
  title: { flex: 1 },
})
