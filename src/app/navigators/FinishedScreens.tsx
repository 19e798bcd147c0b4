import { Pressable, ScrollView, StyleSheet } from 'react-native'
import { navigate } from '@/services/navigation/navigate'
import { Icon } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { calcDesignSize, colors } from '@/ui/tokens'
import { screens } from '../screens'
import { mainScreens } from './screenLists'

const routes = mainScreens.map(({ route }) => route).filter(route => screens[route])

/** The way round for developers, until the home pages lead there: every screen that is written. */
export const FinishedScreens = () => (
  <ScrollView style={styles.list} contentContainerStyle={styles.content}>
    {routes.map(route => (
      <Pressable key={route} role="link" style={styles.row} onPress={() => navigate(route)}>
        <Text size={15} numberOfLines={1} style={styles.name}>
          {route}
        </Text>
        <Icon name="chevron-right" size={calcDesignSize(20)} color={colors['grey-50']} />
      </Pressable>
    ))}
  </ScrollView>
)

const styles = StyleSheet.create({
  list: { alignSelf: 'stretch', flexGrow: 0, marginTop: calcDesignSize(16) },
  content: {
    borderRadius: calcDesignSize(20),
    backgroundColor: colors['primary-white'],
    paddingHorizontal: calcDesignSize(16),
    marginBottom: calcDesignSize(112),
  },
  name: { flexShrink: 1 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: calcDesignSize(48),
  },
})
