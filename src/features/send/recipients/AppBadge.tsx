import { StyleSheet, View } from 'react-native'
import { Image } from '@/ui/primitives/Image'
import { calcDesignSize, colors } from '@/ui/tokens'

/** The app's logo at the edge of a picture, which shows that this person uses the app. */
export const AppBadge = () => (
  <View style={styles.disc}>
    <Image source={require('@/assets/app/notification.png')} width={12} height={12} color="primary-white" />
  </View>
)

const styles = StyleSheet.create({
  disc: {
    position: 'absolute',
    right: calcDesignSize(-2),
    bottom: calcDesignSize(-2),
    padding: calcDesignSize(1),
    borderRadius: calcDesignSize(10),
    borderWidth: calcDesignSize(1.5),
    borderColor: colors['primary-white'],
    backgroundColor: colors['primary-black'],
  },
})
