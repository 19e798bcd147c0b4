const { mkdirSync, writeFileSync } = require('node:fs')
const path = require('node:path')
const {
  AndroidConfig,
  CodeGenerator,
  withAndroidManifest,
  withAppDelegate,
  withDangerousMod,
} = require('expo/config-plugins')

const RULES = 'data_extraction_rules'

/** Every place where Android stores files of an app. */
const DOMAINS = ['root', 'file', 'database', 'sharedpref', 'external']
const excluded = DOMAINS.map(domain => `    <exclude domain="${domain}" path="."/>`).join('\n')

const rules = `<?xml version="1.0" encoding="utf-8"?>
<data-extraction-rules>
  <cloud-backup>
${excluded}
  </cloud-backup>
  <device-transfer>
${excluded}
  </device-transfer>
</data-extraction-rules>
`

const withRulesFile = config =>
  withDangerousMod(config, [
    'android',
    mod => {
      const folder = path.join(mod.modRequest.platformProjectRoot, 'app/src/main/res/xml')
      mkdirSync(folder, { recursive: true })
      writeFileSync(path.join(folder, `${RULES}.xml`), rules)
      return mod
    },
  ])

const withRulesReference = config =>
  withAndroidManifest(config, mod => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults)
    application.$['android:dataExtractionRules'] = `@xml/${RULES}`
    return mod
  })

/**
 * iOS can exclude only an existing folder from backups, so this code first creates the folder of the encrypted store.
 */
const excludeStore = `    var store = FileManager.default.urls(for: .documentDirectory, in: .userDomainMask)[0]
      .appendingPathComponent("mmkv", isDirectory: true)
    try? FileManager.default.createDirectory(at: store, withIntermediateDirectories: true)
    var marks = URLResourceValues()
    marks.isExcludedFromBackup = true
    try? store.setResourceValues(marks)`

const withStoreExcluded = config =>
  withAppDelegate(config, mod => {
    const { contents } = CodeGenerator.mergeContents({
      tag: 'without-backups',
      src: mod.modResults.contents,
      newSrc: excludeStore,
      anchor: /let delegate = ReactNativeDelegate\(\)/,
      offset: 0,
      comment: '    //',
    })
    mod.modResults.contents = contents
    return mod
  })

/**
 * Excludes the app's files from backups. The key of the encrypted store is part of every installed app, so anybody with
 * a copy of the store could read it. Android's transfer to a new phone ignores `allowBackup`; it would also copy
 * keychain entries, but not the key that decrypts them.
 */
module.exports = config => withStoreExcluded(withRulesReference(withRulesFile(config)))
