import type { ReactElement } from 'react'
import type { ScreenDeclaration } from './screenLists'

export interface ScreenTransitionProps {
  children: ReactElement
  presentation?: ScreenDeclaration['presentation']
  /** The first screen of a stack is there from the start. */
  isFirst: boolean
}

/** Phones move their screens themselves. */
export const ScreenTransition = ({ children }: ScreenTransitionProps) => children
