import { useEffect } from 'react'
import { useOverTheAirStore } from './overTheAirStore'
import { syncOverTheAir } from './overTheAirSync'

/** Checks for a newer bundle of the app on mount, and returns the state of that check. */
export function useCodePushCheck() {
  useEffect(() => void syncOverTheAir(), [])
  return useOverTheAirStore()
}
