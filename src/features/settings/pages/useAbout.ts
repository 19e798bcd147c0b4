import { settings } from '@/platform/settings'
import { handleOpenLinks } from '@/ui/helpers/openLinks'
import { namedBackButton } from '@/ui/layout/backButton'
import type { ItemsListEntry } from '@/ui/lists/ItemsList'
import { chevronRight, menuIcon } from '../menuIcon'

const legalDocument = (title: string, page: string): ItemsListEntry => ({
  title,
  icon: menuIcon('clipboard-list'),
  actionIcon: chevronRight,
  onPress: () => void handleOpenLinks(`${settings.WEBSITE_ADDRESS}${page}`),
})

const secoundList = [
  legalDocument('Terms of Service', 'terms-and-conditions'),
  legalDocument('Privacy policy', 'privacy-policy'),
]

export const useAbout = () => ({ headerTitle: 'Legal', leftButtonProps: namedBackButton, secoundList })
