import { StyleSheet, View } from 'react-native'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { colorFromString } from '../format/colorFromString'
import { ProfileSphere } from '../primitives/ProfileSphere'
import { Text } from '../primitives/Text'
import { Touchable } from '../primitives/Touchable'
import { calcDesignSize, colors } from '../tokens'
import type { PageLayoutProps } from './pageLayoutProps'
import { injectedHooks } from './injectedHooks'

/** The title at the top of a page's body. It scrolls with the page. */
export function PageTitle({
  title,
  headerTitleColor = 'primary-black',
  headerRightChild,
  showProfilePicture,
}: PageLayoutProps & { title: string }) {
  return (
    <View style={styles.row}>
      <View style={styles.group}>
        {showProfilePicture && <ProfilePicture />}
        <Text
          size={28}
          weight="semi-bold"
          color={colors[headerTitleColor]}
          style={styles.title}
          role="heading"
        >
          {title}
        </Text>
      </View>
      {headerRightChild}
    </View>
  )
}

function ProfilePicture() {
  const userId = injectedHooks.useUserId()
  return (
    <Touchable onPress={() => navigate(ROUTES.SETTINGS_MODAL)} aria-label="Settings" style={styles.touchable}>
      <ProfileSphere
        size={calcDesignSize(calcDesignSize(26))}
        style={[styles.sphere, { backgroundColor: colorFromString(userId) }]}
      />
    </Touchable>
  )
}

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    justifyContent: 'space-between',
    marginBottom: calcDesignSize(16),
    marginTop: calcDesignSize(8),
  },
  group: { alignItems: 'center', flexDirection: 'row', gap: calcDesignSize(6), maxWidth: '85%' },
  title: { flexShrink: 1 },
  touchable: {
    alignItems: 'center',
    height: calcDesignSize(32),
    justifyContent: 'center',
    width: calcDesignSize(32),
  },
  sphere: { borderRadius: calcDesignSize(20), overflow: 'hidden' },
})
