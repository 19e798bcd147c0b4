import axios from 'axios'
import { device } from '@/platform/device'
import { otherTabs } from '@/platform/otherTabs'
import { LOCAL_STORAGE_KEYS } from '@/services/storage/storageKeys'
import { secureStorage } from '@/services/storage/secureStorage'
import { mainApiBase } from './baseAddress'
import { getDeviceName, getDeviceUuid } from './deviceHeaders'

const { auth_token: ACCESS, refresh_token: REFRESH } = LOCAL_STORAGE_KEYS.secure
const RENEWAL_TIMEOUT = 30_000
/** How long all requests of this tab wait for another tab whose renewal gets no answer. */
const PATIENCE = 10_000

interface RenewedTokens {
  token?: string
  refresh_token?: string
}

/** An answer tells the time in whole seconds. */
const SECOND = 1000

/** How far the server's clock is ahead of this device's, in milliseconds. */
let serverIsAhead = 0

/**
 * The server judges a token by its own clock, and a device may be minutes behind it. Every answer tells the time, but can
 * be read long after: what counts is when its request left. A server that is behind makes no token last longer.
 */
export function updateClockSkew(date: unknown, sentAt: number) {
  const time = Date.parse(String(date))
  if (time) serverIsAhead = Math.max(0, time + SECOND - sentAt)
}

/** When a token ends, in milliseconds; 0 when it does not say. Throws for a text that is not a token. */
function expiryOf(token: string): number {
  const part = token.split('.')[1]
  if (!part) throw new Error('Not a token')
  const json = atob(part.replace(/-/g, '+').replace(/_/g, '/'))
  const { exp } = JSON.parse(json) as { exp?: number }
  return (exp ?? 0) * 1000
}

async function renew(): Promise<void> {
  const refreshToken = secureStorage.get(REFRESH)
  const answer = await axios.post<{ data?: RenewedTokens }>(
    `${mainApiBase()}auth/refresh`,
    {},
    {
      timeout: RENEWAL_TIMEOUT,
      headers: {
        Accept: 'application/json',
        'Content-Type': 'application/json',
        ...(refreshToken && { Authorization: `Bearer ${refreshToken}` }),
        platform: device.os,
        device_name: await getDeviceName(),
        device_uuid: await getDeviceUuid(),
      },
    },
  )
  // A login that stored its own pair meanwhile wins.
  if (secureStorage.get(REFRESH) !== refreshToken) return
  const renewed = answer.data?.data
  if (renewed?.token) secureStorage.set(ACCESS, renewed.token)
  if (renewed?.refresh_token) secureStorage.set(REFRESH, renewed.refresh_token)
}

let renewal: Promise<void> | undefined

/**
 * A refresh token serves once, so all requests that find the same expired token wait for one renewal, also those of
 * other tabs.
 */
function renewOnce(expired: string): Promise<void> {
  const renewUnlessDone = async () => {
    if (secureStorage.get(ACCESS) === expired) await renew()
  }
  renewal ??= otherTabs.withLock('token-renewal', renewUnlessDone, PATIENCE).finally(() => {
    renewal = undefined
  })
  return renewal
}

/** The `Authorization` value, or nothing: the request then goes without it and the server refuses it. */
export async function getActiveAccessToken(): Promise<string | undefined> {
  const token = secureStorage.get(ACCESS)
  if (!token) return undefined
  try {
    if (Date.now() + serverIsAhead >= expiryOf(token)) await renewOnce(token)
  } catch {
    // Only a login or another tab can have brought new tokens meanwhile.
    if (secureStorage.get(ACCESS) === token) return undefined
  }
  const active = secureStorage.get(ACCESS)
  return active && `Bearer ${active}`
}
