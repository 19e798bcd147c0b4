export { testSignIn as appleSignIn } from './testSignIn'
