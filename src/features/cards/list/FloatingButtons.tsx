import { StyleSheet, View } from 'react-native'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { Button } from '@/ui/primitives/Button'
import { buttonIcon } from '@/ui/primitives/buttonIcon'
import { calcDesignSize } from '@/ui/tokens'

/** Buttons that show all cards and order a new one. */
export function FloatingButtons({ count, onPressAll }: { count: number; onPressAll: () => void }) {
  const isOnlyCard = count === 1
  return (
    <View style={styles.row}>
      {!isOnlyCard && (
        <Button
          type="back"
          size="x-small"
          buttonText="All cards"
          buttonTextSize={15}
          leftIcon={buttonIcon('layers', 'primary-black')}
          onPress={onPressAll}
          buttonCustomStyle={styles.button}
        />
      )}
      <Button
        type="back"
        size="x-small"
        buttonText={isOnlyCard ? 'Add card' : undefined}
        buttonTextSize={15}
        aria-label="Add card"
        leftIcon={buttonIcon('plus', 'primary-black')}
        onPress={() => navigate(ROUTES.ORDER_CARD)}
        buttonCustomStyle={styles.button}
        testID="button-Add card"
      />
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: calcDesignSize(8),
  },
  button: {
    width: 'auto',
    height: calcDesignSize(44),
    paddingHorizontal: calcDesignSize(16),
    borderRadius: calcDesignSize(22),
    boxShadow: '0 4px 16px #0000001F',
  },
})
