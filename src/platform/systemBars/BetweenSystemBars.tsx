import type { PropsWithChildren } from 'react'

export interface BetweenSystemBarsProps extends PropsWithChildren {
  /** Shines through the bars. */
  background: string
}

/** Only Android lays its bars over the app where the pages do not expect them. */
export const BetweenSystemBars = ({ children }: BetweenSystemBarsProps) => children
