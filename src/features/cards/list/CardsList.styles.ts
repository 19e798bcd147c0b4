import { StyleSheet } from 'react-native'
import { calcDesignSize } from '@/ui/tokens'
import { cardHeight } from './stackMotion'

const ABOVE = calcDesignSize(64)
const GAP = calcDesignSize(12)

/** Distance of the first card from the top of the page's body. */
export const STACK_TOP = ABOVE + GAP

export const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { flexGrow: 1 },
  loading: {
    width: '100%',
    height: cardHeight,
    marginTop: STACK_TOP,
    borderRadius: calcDesignSize(14),
  },
  retry: { marginTop: STACK_TOP },
  body: { flexGrow: 1 },
  backdrop: {
    position: 'absolute',
    // Extends up behind the header. The header itself is dimmed together with the tab bar.
    top: -calcDesignSize(100),
    left: -calcDesignSize(16),
    right: -calcDesignSize(16),
    backgroundColor: 'rgba(0, 0, 0, 0.05)',
  },
  overStack: { paddingBottom: calcDesignSize(180) },
  above: { height: ABOVE, marginBottom: GAP },
  card: { height: cardHeight },
  floating: { position: 'absolute', left: 0, right: 0, alignItems: 'center', pointerEvents: 'box-none' },
})
