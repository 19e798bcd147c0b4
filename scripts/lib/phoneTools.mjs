import { spawnSync } from 'node:child_process'
import { existsSync } from 'node:fs'
import { homedir } from 'node:os'
import path from 'node:path'

const runs = (command, ...args) => spawnSync(command, args, { stdio: 'ignore' }).status === 0

/** Where Android Studio installs the SDK. */
const SDK_FOLDERS = ['Library/Android/sdk', 'Android/Sdk', 'Android/sdk', 'AppData/Local/Android/Sdk']

/** The folder of the Android SDK: from the environment, or else the default one. */
export const findAndroidSdk = () =>
  [
    process.env.ANDROID_HOME,
    process.env.ANDROID_SDK_ROOT,
    ...SDK_FOLDERS.map(name => path.join(homedir(), name)),
  ].find(folder => folder && existsSync(folder))

/** Names a missing tool for the phone build, and says how to install it. */
export function missingPhoneTool(target) {
  if (target === 'ios') {
    if (process.platform !== 'darwin') return 'Apps for iPhones can only be built on a Mac.'
    if (!runs('xcodebuild', '-version')) {
      return 'Xcode is missing: install it from the App Store, open it once, and start again.'
    }
  }
  if (target === 'android') {
    if (!findAndroidSdk()) {
      return 'The Android SDK is missing: install Android Studio, or name the folder of the SDK in ANDROID_HOME.'
    }
    if (!runs('java', '-version') && !process.env.JAVA_HOME) {
      return 'Java is missing: install a JDK 17, or name its folder in JAVA_HOME.'
    }
  }
  return undefined
}
