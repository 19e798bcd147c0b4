import { StyleSheet } from 'react-native'
import { calcDesignSize, colors } from '@/ui/tokens'

export const AVATAR_SIZE = calcDesignSize(100)

export const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors['primary-grey'] },
  content: {
    alignItems: 'center',
    gap: calcDesignSize(10),
    paddingHorizontal: calcDesignSize(16),
    paddingBottom: calcDesignSize(48),
  },
  fullWidth: { alignSelf: 'stretch' },
  shrinking: { flexShrink: 1 },

  profile: { alignItems: 'center', marginVertical: calcDesignSize(32) },
  sideImage: {
    position: 'absolute',
    top: calcDesignSize(-6),
    left: calcDesignSize(38),
    transform: [{ rotate: '15deg' }],
  },
  avatar: { width: AVATAR_SIZE, height: AVATAR_SIZE, borderRadius: AVATAR_SIZE / 2, overflow: 'hidden' },
  picture: { width: '100%', height: '100%' },
  name: { flexDirection: 'row', alignItems: 'center', marginTop: calcDesignSize(16) },

  invitation: { flexDirection: 'row', alignItems: 'center', gap: calcDesignSize(8), marginTop: 0 },
  invitationTexts: { flex: 1 },
  // Cancels the side margins that `GetHelp` has of its own.
  help: { alignSelf: 'stretch', marginHorizontal: calcDesignSize(-18) },
})
