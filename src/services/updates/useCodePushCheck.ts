import { useEffect } from 'react'
import { useOverTheAirStore } from './overTheAirStore'
import { syncOverTheAir } from './overTheAirSync'

/** Looks for a newer bundle when its caller mounts, and tells how far that is. */
export function useCodePushCheck() {
  useEffect(() => void syncOverTheAir(), [])
  return useOverTheAirStore()
}
