import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Icon } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { Touchable } from '@/ui/primitives/Touchable'
import { calcDesignSize, colors, space } from '@/ui/tokens'

interface SocialButtonProps {
  icon: ReactNode
  text: string
  onPress: () => void
  disabled?: boolean
}

export const SocialButton = ({ icon, text, onPress, disabled }: SocialButtonProps) => (
  <Touchable
    aria-label={text}
    testID={`button-${text}`}
    disabled={disabled}
    onPress={onPress}
    activeOpacity={0.6}
    style={styles.row}
  >
    {icon}
    <View style={styles.text}>
      <Text size={17}>{text}</Text>
    </View>
    <Icon name="chevron-right" size={calcDesignSize(20)} color={colors['grey-50']} />
  </Touchable>
)

const styles = StyleSheet.create({
  row: {
    width: '100%',
    height: calcDesignSize(60),
    flexDirection: 'row',
    alignItems: 'center',
    gap: space('spacing_12'),
    paddingHorizontal: space('spacing_16'),
    borderRadius: calcDesignSize(20),
    backgroundColor: colors['primary-white'],
  },
  text: { flex: 1 },
})
