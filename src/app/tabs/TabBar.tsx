import type { BottomTabBarProps } from '@react-navigation/bottom-tabs'
import { LinearGradient } from 'expo-linear-gradient'
import { Pressable, View } from 'react-native'
import Animated from 'react-native-reanimated'
import { ROUTES } from '@/services/navigation/routes'
import { Icon, type IconName } from '@/ui/primitives/Icon'
import { LightBlur } from '@/ui/primitives/LightBlur'
import { Text } from '@/ui/primitives/Text'
import { calcDesignSize, colors } from '@/ui/tokens'
import { styles } from './TabBar.styles'
import { useTabBarOffset } from './useTabBarOffset'
import { useTabPress } from './useTabPress'

const icons: Record<string, IconName> = {
  [ROUTES.ZORVI_WALLET]: 'wallet',
  [ROUTES.LINKED_WALLET]: 'link',
  [ROUTES.Cards]: 'credit-card',
  [ROUTES.Transfers]: 'arrow-right-left',
}

/** The floating bar with the four tabs. */
export function TabBar({ state, descriptors, navigation }: BottomTabBarProps) {
  const onTabPress = useTabPress({ state, navigation })
  const { onLayout, style } = useTabBarOffset()

  return (
    <Animated.View style={[styles.bar, style]} onLayout={onLayout}>
      <LinearGradient colors={['#FFFFFF00', colors['primary-white']]} style={styles.fade}>
        <View style={styles.row}>
          <LightBlur amount={30} />
          {state.routes.map((tab, index) => {
            const isFocused = index === state.index
            const color = isFocused ? colors['blue-50'] : colors['grey-60']
            const { tabBarLabel, tabBarAccessibilityLabel, tabBarButtonTestID } =
              descriptors[tab.key]!.options
            const label = typeof tabBarLabel === 'string' ? tabBarLabel : tab.name
            return (
              <Pressable
                key={tab.key}
                role="button"
                aria-selected={isFocused}
                aria-label={tabBarAccessibilityLabel}
                testID={tabBarButtonTestID}
                style={styles.button}
                onPress={() => onTabPress(tab)}
                onLongPress={() => navigation.emit({ type: 'tabLongPress', target: tab.key })}
              >
                <Icon
                  name={icons[tab.name]!}
                  size={calcDesignSize(24)}
                  strokeWidth={isFocused ? 2.25 : 1.75}
                  color={color}
                />
                <Text size={11} weight="medium" color={color}>
                  {label}
                </Text>
              </Pressable>
            )
          })}
        </View>
      </LinearGradient>
    </Animated.View>
  )
}
