import { readLaunchArguments } from '@/platform/launchArguments'

/** A browser has no screen lock to ask for; a test can play a phone without one. */
export const hasScreenLock = async (): Promise<boolean> =>
  readLaunchArguments().noScreenLockForTests !== 'true'
