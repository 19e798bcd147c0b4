import { StyleSheet, View } from 'react-native'
import { calcDesignSize, colors } from '../tokens'

/** The bar at the top of a sheet that tells users that they can pull the sheet down. */
export const GrabHandle = () => <View style={styles.bar} />

const styles = StyleSheet.create({
  bar: {
    alignSelf: 'center',
    width: calcDesignSize(32),
    height: calcDesignSize(4),
    borderRadius: calcDesignSize(2),
    backgroundColor: colors['grey-40'],
  },
})
