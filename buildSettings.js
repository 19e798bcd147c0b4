// Plain JavaScript, as `app.config.js`, which the bundler reads without a TypeScript compiler.

/** Addresses that a path follows: they end in "/". */
const BASES = [
  'BASE_API',
  'STAGING_BASE_API',
  'CDS_BASE_API',
  'WEB_APP_URL',
  'WEBSITE_ADDRESS',
  'WALLET_LISTINGS_ADDRESS',
  'ASSETS_CDN_BASE',
  'ASSETS_BUCKET_BASE',
]

const ADDRESSES = [
  'ANALYTICS_ADDRESS',
  'IP_ECHO_ADDRESS',
  'EURA_ISSUER_PAGE',
  'USDC_ISSUER_PAGE',
  'IOS_STORE_PAGE',
  'ANDROID_STORE_PAGE',
]

const TEXTS = [
  'ENCRYPT_STORAGE',
  'ANALYTICS_PERSONAL_API_KEY',
  'WC_PROJECT_ID',
  'SUPPORT_EMAIL',
  'BENEFICIARY_NAME',
  'APP_LINK_HOST',
]

/** Without one of these a part of the app is switched off. */
const OPTIONAL = [
  'SANDBOX_ORIGIN',
  'PH_API_KEY',
  'ERROR_REPORTING_DSN',
  'GSI_CLIENT_ID_WEB',
  'GSI_CLIENT_ID_IOS',
  'GSI_CLIENT_ID_ANDROID',
  'G_R_SITE_KEY',
  'CODEPUSH_DEPLOYMENT_IOS',
  'CODEPUSH_DEPLOYMENT_ANDROID',
  'AIRTABLE_ZORVI_APP_USERS_FEEDBACK_BASE_TOKEN',
  'AIRTABLE_ZORVI_APP_USERS_FEEDBACK_BASE_ID',
]

const REQUIRED = [...BASES, ...ADDRESSES, ...TEXTS]

exports.settingNames = ['STAND_INS', 'BUNDLE_ID', ...REQUIRED, ...OPTIONAL]

function problemsOf(env) {
  const given = names => names.filter(name => env[name])
  const usesSandbox = env.STAND_INS === 'true' || env.SANDBOX_ORIGIN
  const missing = usesSandbox ? [] : REQUIRED.filter(name => !env[name])
  return [
    ...missing.map(name => `${name} is missing`),
    ...given([...BASES, ...ADDRESSES, 'SANDBOX_ORIGIN'])
      .filter(name => !URL.canParse(env[name]))
      .map(name => `${name} is not an address`),
    ...given(BASES)
      .filter(name => !env[name].endsWith('/'))
      .map(name => `${name} must end in "/"`),
    ...given(['STAND_INS'])
      .filter(name => !['true', 'false'].includes(env[name]))
      .map(name => `${name} must be true or false`),
  ]
}

/** The settings of a build, from its environment. Throws with everything that is missing or malformed. */
exports.readSettings = env => {
  const problems = problemsOf(env)
  if (problems.length > 0) {
    throw new Error(
      `The settings of this build are wrong (see .env.example; STAND_INS=true uses the sandbox):\n  ${problems.join('\n  ')}`,
    )
  }
  return {
    ...Object.fromEntries([...REQUIRED, ...OPTIONAL].map(name => [name, env[name] ?? ''])),
    BUNDLE_ID: env.BUNDLE_ID || 'com.zorvi.app',
    STAND_INS: env.STAND_INS === 'true',
  }
}
