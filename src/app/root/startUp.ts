import { hideSplash } from '@/platform/splash'
import { notificationListener } from '@/services/push/notificationListener'
import { requestNotificationsPermission } from '@/services/push/notificationsPermission'
import { useAppUpdateStore } from '@/services/updates/appUpdateStore'
import { syncOverTheAir } from '@/services/updates/overTheAirSync'
import { deeplinksListener } from '../links/deeplinksListener'
import { handleDeepLinkUrl } from '../links/handleDeepLinkUrl'

/** What every launch begins, once and in this order; nothing waits for it. */
export function startUp(): void {
  void syncOverTheAir()
  void useAppUpdateStore.getState().getLatestAppUpdate()
  hideSplash()
  requestNotificationsPermission()
  void deeplinksListener(handleDeepLinkUrl)
  notificationListener(handleDeepLinkUrl)
}
