import { settings } from '@/platform/settings'
import { handleOpenLinks } from '@/ui/helpers/openLinks'
import { namedBackButton } from '@/ui/layout/backButton'
import type { ItemsListEntry } from '@/ui/lists/ItemsList'
import { chevronRight, menuIcon } from '../menuIcon'

const paper = (title: string, page: string): ItemsListEntry => ({
  title,
  icon: menuIcon('clipboard-list'),
  actionIcon: chevronRight,
  onPress: () => void handleOpenLinks(`${settings.WEBSITE_ADDRESS}${page}`),
})

const secoundList = [
  paper('Terms of Service', 'terms-and-conditions'),
  paper('Privacy policy', 'privacy-policy'),
]

export const useAbout = () => ({ headerTitle: 'Legal', leftButtonProps: namedBackButton, secoundList })
