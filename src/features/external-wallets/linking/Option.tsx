import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Icon } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { Touchable } from '@/ui/primitives/Touchable'
import { calcDesignSize, colors } from '@/ui/tokens'
import { WalletLogos } from './WalletLogos'

interface OptionProps {
  title: string
  subtitle: string
  leftIcon?: ReactNode
  rightIconColor?: string
  /** Shows the logos of some wallet apps. */
  showOptionsIcons?: boolean
  onPress: () => void
}

/** A card that opens another page, for example to link a wallet. */
export const Option = ({
  title,
  subtitle,
  leftIcon,
  rightIconColor = colors['grey-60'],
  showOptionsIcons,
  onPress,
}: OptionProps) => (
  <Touchable activeOpacity={0.5} onPress={onPress} testID={`${title}-button`} style={styles.card}>
    {leftIcon}
    <View style={styles.texts}>
      <Text size={17} weight="semi-bold">
        {title}
      </Text>
      <Text size={17} color={colors['grey-60']}>
        {subtitle}
      </Text>
      {showOptionsIcons && (
        <View style={styles.logos}>
          <WalletLogos />
        </View>
      )}
    </View>
    <Icon name="chevron-right" size={calcDesignSize(20)} color={rightIconColor} />
  </Touchable>
)

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    backgroundColor: colors['primary-white'],
    borderColor: colors['grey-20'],
    borderRadius: calcDesignSize(20),
    borderWidth: calcDesignSize(0.5),
    flexDirection: 'row',
    gap: calcDesignSize(12),
    padding: calcDesignSize(16),
  },
  texts: { flex: 1, gap: calcDesignSize(2) },
  logos: { marginTop: calcDesignSize(8) },
})
