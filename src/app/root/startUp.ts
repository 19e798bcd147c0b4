import { syncSessionWithOtherTabs } from '@/features/auth/tabSession'
import { hideSplash } from '@/platform/splash'
import { notificationListener } from '@/services/push/notificationListener'
import { requestNotificationsPermission } from '@/services/push/notificationsPermission'
import { askPinOnReturn } from '@/services/session/pinOnReturn'
import { deeplinksListener } from '../links/deeplinksListener'
import { handleDeepLinkUrl } from '../links/handleDeepLinkUrl'

/** What every launch begins, once and in this order; nothing waits for it. */
export function startUp(): void {
  // A mark left by a run that ended inside an identity check would keep the PIN from being asked for.
  askPinOnReturn()
  syncSessionWithOtherTabs()
  hideSplash()
  requestNotificationsPermission()
  void deeplinksListener(handleDeepLinkUrl)
  notificationListener(handleDeepLinkUrl)
}
