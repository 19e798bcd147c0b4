import Constants from 'expo-constants'
import type { Settings } from './contract'

const given = (Constants.expoConfig?.extra?.settings ?? {}) as Partial<Settings> & { SANDBOX_ORIGIN?: string }

/** Where the sandbox answers: the page's own origin in a browser, else the address the build was given. */
const sandbox =
  given.SANDBOX_ORIGIN ||
  (typeof location === 'undefined' || !location.origin?.startsWith('http')
    ? 'http://localhost:8080'
    : location.origin)

const defaults: Settings = {
  STAND_INS: false,
  BUNDLE_ID: 'com.zorvi.app',
  BASE_API: `${sandbox}/api/`,
  STAGING_BASE_API: `${sandbox}/staging/api/`,
  CDS_BASE_API: `${sandbox}/cds/`,
  ENCRYPT_STORAGE: 'sandbox-storage-key',
  PH_API_KEY: '',
  ANALYTICS_ADDRESS: `${sandbox}/analytics`,
  ANALYTICS_PERSONAL_API_KEY: 'sandbox',
  ERROR_REPORTING_DSN: '',
  GSI_CLIENT_ID_WEB: '',
  GSI_CLIENT_ID_IOS: '',
  GSI_CLIENT_ID_ANDROID: '',
  G_R_SITE_KEY: '',
  WEB_APP_URL: `${sandbox}/web/`,
  WC_PROJECT_ID: 'sandbox',
  WALLET_LISTINGS_ADDRESS: `${sandbox}/wallet-listings/`,
  CODEPUSH_DEPLOYMENT_IOS: '',
  CODEPUSH_DEPLOYMENT_ANDROID: '',
  AIRTABLE_ZORVI_APP_USERS_FEEDBACK_BASE_TOKEN: '',
  AIRTABLE_ZORVI_APP_USERS_FEEDBACK_BASE_ID: '',
  IP_ECHO_ADDRESS: `${sandbox}/ip-echo`,
  ASSETS_CDN_BASE: `${sandbox}/cdn/`,
  ASSETS_BUCKET_BASE: `${sandbox}/bucket/`,
  WEBSITE_ADDRESS: `${sandbox}/web/`,
  SUPPORT_EMAIL: 'support@zorvi.example',
  BENEFICIARY_NAME: 'Zorvi Payments Ltd',
  EURA_ISSUER_PAGE: `${sandbox}/web/issuers/eura`,
  USDC_ISSUER_PAGE: `${sandbox}/web/issuers/usdc`,
  APP_LINK_HOST: sandbox.replace(/^https?:\/\//, ''),
  IOS_STORE_PAGE: `${sandbox}/store/ios`,
  ANDROID_STORE_PAGE: `${sandbox}/store/android`,
  STAND_IN_ADDRESS: `${sandbox}/stand-ins/`,
}

const chosen = Object.entries(given).filter(([, value]) => value !== undefined && value !== '')

export const settings: Settings = { ...defaults, ...Object.fromEntries(chosen) }
