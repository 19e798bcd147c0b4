import { StyleSheet } from 'react-native'
import { calcDesignSize, colors, space } from '../tokens'

export const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    backgroundColor: colors['primary-white'],
    borderColor: colors['grey-20'],
    borderRadius: calcDesignSize(32),
    borderWidth: calcDesignSize(0.5),
    marginBottom: calcDesignSize(48),
    marginHorizontal: calcDesignSize(16),
    paddingBottom: calcDesignSize(32),
    paddingTop: calcDesignSize(40),
  },
  close: {
    position: 'absolute',
    right: calcDesignSize(16),
    top: calcDesignSize(16),
    zIndex: 1,
  },
  icon: {
    alignItems: 'center',
    borderRadius: calcDesignSize(32),
    height: calcDesignSize(64),
    justifyContent: 'center',
    marginBottom: calcDesignSize(16),
    width: calcDesignSize(64),
  },
  title: { width: '60%' },
  subMessage: { marginTop: calcDesignSize(8), width: '80%' },
  aboveButton: { marginBottom: calcDesignSize(24) },
  confirmationButtons: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: space('spacing_10'),
    justifyContent: 'center',
    marginTop: calcDesignSize(24),
  },
})
