import type { CSSProperties } from 'react'
import type { WebPageProps } from './contract'

/** Shut off from the app's own page: it runs its scripts, and reaches nothing else. */
export const WebPage = ({ title, html, width, height, onLoadEnd }: WebPageProps) => (
  <iframe
    srcDoc={html}
    sandbox="allow-scripts"
    scrolling="no"
    tabIndex={-1}
    title={title}
    onLoad={onLoadEnd}
    style={{ width, height, border: 0, display: 'block' } as CSSProperties}
  />
)
