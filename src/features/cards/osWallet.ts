import { device } from '@/platform/device'

/** Whose wallet the phone has. */
export const osWallet = device.os === 'ios' ? 'Apple' : 'Google'
