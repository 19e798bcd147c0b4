export interface ReCaptchaProps {
  /** The name of the user's action in the provider's statistics. */
  action: string
  /** The address of the web page that the site key belongs to. */
  captchaDomain: string
  siteKey: string
  onReceiveToken: (token: string) => void
  /** The check never reports an error. This is called when no token has arrived in time. */
  onTimeout?: () => void
}

export interface CheckProps extends Pick<ReCaptchaProps, 'action' | 'captchaDomain' | 'siteKey'> {
  onToken: (token: string) => void
}
