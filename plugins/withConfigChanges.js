const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins')

const CHANGES = 'android:configChanges'

/**
 * The `navigation` configuration changes when the user connects a keyboard or a car's controls. Without this entry,
 * Android would then recreate the activity, which restarts the app, even in the middle of a payment.
 */
module.exports = config =>
  withAndroidManifest(config, mod => {
    const activity = AndroidConfig.Manifest.getMainActivityOrThrow(mod.modResults)
    const current = activity.$[CHANGES].split('|')
    activity.$[CHANGES] = [...new Set([...current, 'navigation'])].join('|')
    return mod
  })
