const { withAndroidManifest } = require('expo/config-plugins')

/** Android hides other apps. This shows the ones that take a pairing code, so that the list can begin with them. */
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
