const { withAppDelegate, withMainActivity } = require('expo/config-plugins')

/** Generated hosts start a component called "main"; ours is registered as "zorviApp". */
const rename = place => config => {
  const { contents } = config.modResults
  const renamed = contents.replace(`${place}"main"`, `${place}"zorviApp"`)
  // A host that was generated before is renamed already.
  if (!renamed.includes(`${place}"zorviApp"`)) throw new Error(`The generated host has no ${place}"main"`)
  config.modResults.contents = renamed
  return config
}

module.exports = config =>
  withMainActivity(
    withAppDelegate(config, rename('withModuleName: ')),
    rename('getMainComponentName(): String = '),
  )
