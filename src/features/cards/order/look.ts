import { Platform } from 'react-native'
import { colors, type ColorKey } from '@/ui/tokens'

interface Look {
  title: ColorKey
  panel: { borderColor: string; backgroundColor: string }
  selectedTab: string
  tab: string
  tabText: string
  label: string
  value: string
}

/** On iOS the panel is translucent, and the blurred page behind it shows through. */
const fill = (ios: string, elsewhere: string) => (Platform.OS === 'ios' ? ios : elsewhere)

const light: Look = {
  title: 'primary-black',
  panel: { borderColor: '#E6E6E6', backgroundColor: fill(`${colors['primary-white']}BF`, '#F5F5F5') },
  selectedTab: colors['blue-50'],
  tab: colors['grey-20'],
  tabText: colors['grey-90'],
  label: colors['grey-60'],
  value: colors['primary-black'],
}

const dark: Look = {
  title: 'primary-white',
  panel: { borderColor: '#343434', backgroundColor: fill(`${colors['grey-90']}80`, colors['grey-90']) },
  selectedTab: colors['blue-40'],
  tab: colors['grey-80'],
  tabText: colors['primary-white'],
  label: colors['grey-50'],
  value: colors['primary-white'],
}

/** The colours of the order page for a light or a dark card. */
export const lookOf = (isDark: boolean) => (isDark ? dark : light)
