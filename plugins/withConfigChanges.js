const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins')

const CHANGES = 'android:configChanges'

/**
 * A keyboard or a car's controls, once connected, bring another way to move about. Android would make the window anew
 * for that, and a new window begins a new run of the app, also in the middle of a payment.
 */
module.exports = config =>
  withAndroidManifest(config, mod => {
    const activity = AndroidConfig.Manifest.getMainActivityOrThrow(mod.modResults)
    const kept = activity.$[CHANGES].split('|')
    activity.$[CHANGES] = [...new Set([...kept, 'navigation'])].join('|')
    return mod
  })
