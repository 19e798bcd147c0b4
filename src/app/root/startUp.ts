import { syncOverTheAir } from '@/services/updates/overTheAirSync'
import { useAppUpdateStore } from '@/services/updates/appUpdateStore'

/** What every launch begins, once and in this order; nothing waits for it. */
export function startUp() {
  void syncOverTheAir()
  void useAppUpdateStore.getState().getLatestAppUpdate()
}
