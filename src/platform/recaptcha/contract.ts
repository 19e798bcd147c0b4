export interface ReCaptchaProps {
  /** Names in the provider's statistics what the user was about to do. */
  action: string
  /** Address of the web page that the site key belongs to. */
  captchaDomain: string
  siteKey: string
  onReceiveToken: (token: string) => void
  /** The check never tells of a failure; after this long without a token it has failed. */
  onTimeout?: () => void
}

export interface CheckProps extends Pick<ReCaptchaProps, 'action' | 'captchaDomain' | 'siteKey'> {
  onToken: (token: string) => void
}
