import type { PropsWithChildren } from 'react'

export interface BetweenSystemBarsProps extends PropsWithChildren {
  /** The colour behind the system bars. */
  background: string
}

/** Does nothing here, because only Android draws its system bars over pages that don't expect it. */
export const BetweenSystemBars = ({ children }: BetweenSystemBarsProps) => children
