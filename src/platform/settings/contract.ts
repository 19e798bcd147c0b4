/** What a build is told from outside. Every address ends in "/" where a path follows it. */
export interface Settings {
  /** Switches every stand-in for a vendor's own SDK; off unless the build asked for them. */
  STAND_INS: boolean
  /** Compared with the id of the staging build. */
  BUNDLE_ID: string
  BASE_API: string
  STAGING_BASE_API: string
  CDS_BASE_API: string
  /** Key of the encrypted store. */
  ENCRYPT_STORAGE: string
  /** Key of the product-analytics project; empty keeps events in memory. */
  PH_API_KEY: string
  ANALYTICS_ADDRESS: string
  ANALYTICS_PERSONAL_API_KEY: string
  /** Address of the error-reporting project; empty keeps reports in memory. */
  ERROR_REPORTING_DSN: string
  GSI_CLIENT_ID_WEB: string
  GSI_CLIENT_ID_IOS: string
  GSI_CLIENT_ID_ANDROID: string
  G_R_SITE_KEY: string
  WEB_APP_URL: string
  /** Without it no wallet app can be paired. */
  WC_PROJECT_ID: string
  WALLET_LISTINGS_ADDRESS: string
  /** Where the links to the Phantom app begin. */
  PHANTOM_ADDRESS: string
  SOLANA_RPC_ADDRESS: string
  CODEPUSH_DEPLOYMENT_IOS: string
  CODEPUSH_DEPLOYMENT_ANDROID: string
  AIRTABLE_ZORVI_APP_USERS_FEEDBACK_BASE_TOKEN: string
  AIRTABLE_ZORVI_APP_USERS_FEEDBACK_BASE_ID: string
  /** Where that service is asked; its own address when empty. */
  FEEDBACK_ADDRESS: string
  IP_ECHO_ADDRESS: string
  ASSETS_CDN_BASE: string
  ASSETS_BUCKET_BASE: string
  /** The product's logo, which wallet apps show to their users. */
  LOGO_ADDRESS: string
  /** The product's web pages: terms, privacy policy. */
  WEBSITE_ADDRESS: string
  SUPPORT_EMAIL: string
  /** The company to which bank transfers are made out. */
  BANK_BENEFICIARY_NAME: string
  /** Websites of the companies that issue the two stablecoins. */
  EURA_ISSUER_PAGE: string
  USDC_ISSUER_PAGE: string
  /** Help-centre article on the fees of a purchase. */
  BUY_FEES_ARTICLE_URL: string
  /** Help-centre article on the tokens and chains that can be sold. */
  SOLD_ASSETS_ARTICLE_URL: string
  /** Pages of the wallet's chain: "tx/" and a hash, "address/" and an address. */
  BLOCK_EXPLORER_ADDRESS: string
  /** Finds the coordinates of a place. */
  GEOCODER_ADDRESS: string
  /** Pieces of the map; "{s}" stands for one of several servers. */
  MAP_TILES_ADDRESS: string
  /** Website of the company that swaps what goes into a vault and comes out of it. */
  SWAP_AGGREGATOR_PAGE: string
  /** Host of the links that open the app, without protocol. */
  APP_LINK_HOST: string
  IOS_STORE_PAGE: string
  ANDROID_STORE_PAGE: string
  /** The product's profile on the social network X. */
  X_PROFILE_PAGE: string
  /** Its profiles elsewhere. */
  LINKEDIN_PAGE: string
  INSTAGRAM_PAGE: string
  TIKTOK_PAGE: string
  YOUTUBE_PAGE: string
  TELEGRAM_PAGE: string
  /** Where customers without a wallet app get one. */
  WALLET_DOWNLOAD_PAGE: string
  /** Sandbox endpoints of the stand-ins (cloud files, test accounts, identity check). */
  STAND_IN_ADDRESS: string
}
