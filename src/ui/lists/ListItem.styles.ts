import { StyleSheet } from 'react-native'
import { calcDesignSize, calcLineHeight, colors } from '../tokens'

export type ListItemType = 'option' | 'content'

/** Gaps between the left view and the texts, and between the two lines of text. */
export const ListItemSpacingMap = {
  option: { left: calcDesignSize(8), texts: calcDesignSize(4) },
  content: { left: calcDesignSize(10), texts: calcDesignSize(2) },
} as const

export const ListItemContentAlignItemsMap = { option: 'flex-start', content: 'center' } as const

export const styles = StyleSheet.create({
  aboveBorder: { paddingBottom: calcDesignSize(16) },
  preTitle: { marginBottom: calcDesignSize(8) },
  content: { flexDirection: 'row' },
  group: {
    flexDirection: 'row',
    flexGrow: 1,
    flexShrink: 1,
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  texts: { flexShrink: 1 },
  titleLine: { flexDirection: 'row', alignItems: 'center', gap: calcDesignSize(8) },
  title: { flexShrink: 1 },
  right: { flexDirection: 'row', alignItems: 'center' },
  arrowPadding: { marginRight: calcDesignSize(16) },
  border: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    height: calcDesignSize(0.5),
    backgroundColor: colors['grey-20'],
  },
  leftSkeleton: {
    width: calcDesignSize(40),
    height: calcDesignSize(40),
    borderRadius: calcDesignSize(24),
  },
  titleSkeleton: {
    width: calcDesignSize(144),
    height: calcLineHeight(17),
    borderRadius: calcDesignSize(24),
  },
  subtitleSkeleton: {
    width: calcDesignSize(89),
    height: calcLineHeight(15),
    borderRadius: calcDesignSize(12),
  },
})
