import { StyleSheet, View } from 'react-native'
import { calcDesignSize } from '@/ui/tokens'
import { ActionItem } from './ActionItem'
import type { ActionTile } from './actionTile'

/** The tiles of a home, two in each row. */
export const Actions = ({ actionsList }: { actionsList: readonly ActionTile[] }) => (
  <View style={styles.grid}>
    {actionsList.map((tile, position) => (
      <ActionItem key={position} {...tile} />
    ))}
  </View>
)

const styles = StyleSheet.create({
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: calcDesignSize(10),
    marginTop: calcDesignSize(8),
  },
})
