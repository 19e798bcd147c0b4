import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { calcDesignSize, colors } from '../tokens'
import { GrabHandle } from './GrabHandle'

/** The frame of a sheet that consists of cards, each with its own title. */
export const CardsSheet = ({ children }: { children: ReactNode }) => (
  <View style={styles.frame}>
    <GrabHandle />
    {children}
  </View>
)

const styles = StyleSheet.create({
  frame: {
    width: '100%',
    gap: calcDesignSize(8),
    padding: calcDesignSize(16),
    paddingBottom: calcDesignSize(48),
    borderTopLeftRadius: calcDesignSize(48),
    borderTopRightRadius: calcDesignSize(48),
    backgroundColor: colors['primary-grey'],
  },
})
