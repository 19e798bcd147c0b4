import { mkdirSync, mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import path from 'node:path'
import { afterEach, expect, test, vi } from 'vitest'
import { findAndroidSdk } from './lib/phoneTools.mjs'

const home = mkdtempSync(path.join(tmpdir(), 'home-'))

afterEach(() => {
  vi.unstubAllEnvs()
  rmSync(home, { recursive: true })
})

test('finds the Android SDK where it is named, and else in its usual folder', () => {
  const [usual, named] = [path.join(home, 'Android', 'Sdk'), path.join(home, 'named')]
  for (const name of ['HOME', 'USERPROFILE']) vi.stubEnv(name, home)
  vi.stubEnv('ANDROID_SDK_ROOT', undefined)
  vi.stubEnv('ANDROID_HOME', named)
  expect(findAndroidSdk()).toBeUndefined()
  mkdirSync(usual, { recursive: true })
  expect(findAndroidSdk()).toBe(usual)
  mkdirSync(named)
  expect(findAndroidSdk()).toBe(named)
})
