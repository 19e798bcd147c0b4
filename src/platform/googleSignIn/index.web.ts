export { DRIVE_APP_DATA_SCOPE } from './contract'
export { testSignIn as googleSignIn } from './testSignIn'
