import { StyleSheet } from 'react-native'
import { calcDesignSize, colors, space } from '../tokens'

/** Styles of a list card with its rows, and of the pickers that open as a sheet. */
export const listStyles = StyleSheet.create({
  listContentContainer: {
    backgroundColor: colors['primary-white'],
    borderRadius: calcDesignSize(20),
    borderWidth: calcDesignSize(0.5),
    borderColor: colors['grey-20'],
    overflow: 'hidden',
  },
  rowItem: {
    padding: space('spacing_16'),
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignItems: 'center',
    backgroundColor: colors['primary-white'],
  },
  firstRow: { borderRadius: calcDesignSize(20) },
  lastRow: { borderRadius: calcDesignSize(20) },
  row: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center' },
  flag: {
    width: calcDesignSize(40),
    height: calcDesignSize(40),
    borderRadius: calcDesignSize(20),
    alignItems: 'center',
    justifyContent: 'center',
  },
  separator: {
    height: calcDesignSize(1),
    backgroundColor: colors['grey-20'],
    width: '82%',
    alignSelf: 'flex-end',
    marginTop: calcDesignSize(-1),
    zIndex: 10,
  },
  countryName: { marginLeft: space('spacing_10'), width: '80%' },
  selectedTick: { marginLeft: calcDesignSize(-4) },
  contentContainer: {
    flex: 1,
    justifyContent: 'flex-start',
    paddingHorizontal: space('spacing_16'),
    paddingBottom: space('spacing_16'),
  },
  bottomSheet: {
    backgroundColor: colors['primary-grey'],
    borderTopLeftRadius: calcDesignSize(20),
    borderTopRightRadius: calcDesignSize(20),
    borderWidth: calcDesignSize(0.5),
    borderColor: colors['grey-50'],
  },
  bottomSheetHeader: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  searchText: { marginTop: calcDesignSize(16), marginBottom: calcDesignSize(8) },
  headerBottomBorder: {
    position: 'absolute',
    left: 0,
    right: 0,
    top: calcDesignSize(47),
    zIndex: 10000,
  },
})
