export { ReCaptchaV3 } from './ReCaptchaV3'
