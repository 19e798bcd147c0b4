import { links } from '@/platform/links'
import { settings } from '@/platform/settings'
import { namedBackButton } from '@/ui/layout/backButton'
import { PageLayout } from '@/ui/layout/PageLayout'
import { ItemsList, type ItemsListEntry } from '@/ui/lists/ItemsList'
import type { IconName } from '@/ui/primitives/Icon'
import { leadsOn, menuIcon } from '../menuIcon'

const profile = (title: string, icon: IconName, page: string, color?: string): ItemsListEntry => ({
  title,
  icon: menuIcon(icon, color),
  actionIcon: leadsOn,
  onPress: () => void links.open(page).catch(() => undefined),
})

const profiles = [
  profile('Follow us on X', 'x', settings.X_PROFILE_PAGE),
  profile('Follow us on Linkedin', 'users', settings.LINKEDIN_PAGE, '#0A66C2'),
  profile('Follow us on Instagram', 'camera', settings.INSTAGRAM_PAGE),
  profile('Follow us on TikTok', 'music-2', settings.TIKTOK_PAGE),
  profile('Subscribe to our Youtube', 'circle-play', settings.YOUTUBE_PAGE),
  profile('Join us on Telegram', 'send', settings.TELEGRAM_PAGE),
]

export const SocialMedia = () => (
  <PageLayout headerTitle="Social Media" leftButtonProps={namedBackButton}>
    <ItemsList list={profiles} />
  </PageLayout>
)
