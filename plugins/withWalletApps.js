const { withAndroidManifest } = require('expo/config-plugins')

/**
 * Android hides the other installed apps from an app. This entry makes the wallet apps visible that accept a pairing
 * code, so that the list of wallets can show installed ones first.
 */
module.exports = config =>
  withAndroidManifest(config, mod => {
    const { manifest } = mod.modResults
    manifest.queries ??= []
    manifest.queries.push({
      intent: [
        {
          action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
          data: [{ $: { 'android:scheme': 'wc' } }],
        },
      ],
    })
    return mod
  })
