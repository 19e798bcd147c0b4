import { device } from '@/platform/device'

/** The company whose wallet app the phone uses. */
export const osWallet = device.os === 'ios' ? 'Apple' : 'Google'
