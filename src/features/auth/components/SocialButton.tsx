import type { ReactNode } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { Icon } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { calcDesignSize, colors, space } from '@/ui/tokens'

interface SocialButtonProps {
  icon: ReactNode
  text: string
  onPress: () => void
  disabled?: boolean
}

export const SocialButton = ({ icon, text, onPress, disabled }: SocialButtonProps) => (
  <Pressable
    role="button"
    aria-label={text}
    testID={`button-${text}`}
    disabled={disabled}
    onPress={onPress}
    style={({ pressed }) => [styles.row, pressed && styles.pressed]}
  >
    {icon}
    <View style={styles.text}>
      <Text size={17}>{text}</Text>
    </View>
    <Icon name="chevron-right" size={calcDesignSize(20)} color={colors['grey-50']} />
  </Pressable>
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
  pressed: { opacity: 0.6 },
})
