import { links } from '@/platform/links'
import { settings } from '@/platform/settings'
import { namedBackButton } from '@/ui/layout/backButton'
import type { ItemsListEntry } from '@/ui/lists/ItemsList'
import type { IconName } from '@/ui/primitives/Icon'
import { chevronRight, menuIcon } from '../menuIcon'

const profile = (title: string, icon: IconName, page: string, color?: string): ItemsListEntry => ({
  title,
  icon: menuIcon(icon, color),
  actionIcon: chevronRight,
  onPress: () => void links.open(page).catch(() => undefined),
})

const secoundList = [
  profile('Follow us on X', 'brand-x', settings.X_PROFILE_PAGE),
  profile('Follow us on Linkedin', 'brand-linkedin', settings.LINKEDIN_PAGE, '#0A66C2'),
  profile('Follow us on Instagram', 'brand-instagram', settings.INSTAGRAM_PAGE),
  profile('Follow us on TikTok', 'brand-tiktok', settings.TIKTOK_PAGE),
  profile('Subscribe to our Youtube', 'brand-youtube', settings.YOUTUBE_PAGE),
  profile('Join us on Telegram', 'brand-telegram', settings.TELEGRAM_PAGE),
]

export const useSocialMedia = () => ({
  headerTitle: 'Social Media',
  leftButtonProps: namedBackButton,
  secoundList,
})
