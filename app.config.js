// Plain JavaScript: the bundler reads this file without a TypeScript compiler.
const { version } = require('./package.json')

/** The build settings: each may stand in `.env`; what is missing leads to the sandbox. */
const SETTINGS = [
  'SANDBOX_ORIGIN',
  'BASE_API',
  'STAGING_BASE_API',
  'CDS_BASE_API',
  'ENCRYPT_STORAGE',
  'PH_API_KEY',
  'ANALYTICS_ADDRESS',
  'ANALYTICS_PERSONAL_API_KEY',
  'ERROR_REPORTING_DSN',
  'GSI_CLIENT_ID_WEB',
  'GSI_CLIENT_ID_IOS',
  'GSI_CLIENT_ID_ANDROID',
  'G_R_SITE_KEY',
  'WEB_APP_URL',
  'WC_PROJECT_ID',
  'WALLET_LISTINGS_ADDRESS',
  'CODEPUSH_DEPLOYMENT_IOS',
  'CODEPUSH_DEPLOYMENT_ANDROID',
  'AIRTABLE_ZORVI_APP_USERS_FEEDBACK_BASE_TOKEN',
  'AIRTABLE_ZORVI_APP_USERS_FEEDBACK_BASE_ID',
  'IP_ECHO_ADDRESS',
  'ASSETS_CDN_BASE',
  'ASSETS_BUCKET_BASE',
  'WEBSITE_ADDRESS',
  'SUPPORT_EMAIL',
  'BENEFICIARY_NAME',
  'EURA_ISSUER_PAGE',
  'USDC_ISSUER_PAGE',
  'APP_LINK_HOST',
  'IOS_STORE_PAGE',
  'ANDROID_STORE_PAGE',
]

const bundleId = process.env.BUNDLE_ID || 'com.zorvi.app'

const settings = {
  ...Object.fromEntries(SETTINGS.map(name => [name, process.env[name] ?? ''])),
  BUNDLE_ID: bundleId,
  STAND_INS: process.env.STAND_INS !== 'false',
}

/** What iOS may tell the app about: the mail apps of `src/platform/mailApp/mailApps.ts`. */
const MAIL_SCHEMES = [
  'message',
  'googlegmail',
  'ms-outlook',
  'ymail',
  'protonmail',
  'readdle-spark',
  'airmail',
  'fastmail',
]

/** Google hands the sign-in back to the iPhone app by its client id written backwards. */
const googleClient = settings.GSI_CLIENT_ID_IOS.replace(/\.apps\.googleusercontent\.com$/, '')

const vendorPlugins = [
  ['expo-local-authentication', { faceIDPermission: 'Confirm with Face ID that it is you.' }],
  'expo-apple-authentication',
  ['expo-contacts', { contactsPermission: 'Find the friends to whom you can send money by name.' }],
  'react-native-cloud-storage',
  ...(googleClient
    ? [
        [
          '@react-native-google-signin/google-signin',
          { iosUrlScheme: `com.googleusercontent.apps.${googleClient}` },
        ],
      ]
    : []),
]

/** The app itself asks for updates while it shows how far a download is. Without an address there are none. */
const updates = process.env.UPDATES_URL
  ? { url: process.env.UPDATES_URL, checkAutomatically: 'NEVER' }
  : { enabled: false }

/** @type {import('expo/config').ExpoConfig} */
const config = {
  name: 'Zorvi',
  slug: 'zorvi',
  version,
  scheme: 'zorvi',
  orientation: 'portrait',
  userInterfaceStyle: 'automatic',
  experiments: { reactCompiler: true },
  ios: {
    bundleIdentifier: bundleId,
    supportsTablet: false,
    usesAppleSignIn: true,
    infoPlist: { LSApplicationQueriesSchemes: MAIL_SCHEMES },
  },
  // The phone book is only read.
  android: { package: bundleId, blockedPermissions: ['android.permission.WRITE_CONTACTS'] },
  web: { bundler: 'metro', output: 'single' },
  plugins: ['./plugins/withRegistryName', ...vendorPlugins],
  updates,
  runtimeVersion: { policy: 'appVersion' },
  extra: { settings },
}

module.exports = config
