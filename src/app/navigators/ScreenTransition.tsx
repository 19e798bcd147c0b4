import type { ReactElement } from 'react'
import type { ScreenDeclaration } from './screenLists'

export interface ScreenTransitionProps {
  children: ReactElement
  presentation?: ScreenDeclaration['presentation']
  /** The first screen of a stack appears without an animation. */
  isFirst: boolean
}

/** On phones the native stack animates the screens. */
export const ScreenTransition = ({ children }: ScreenTransitionProps) => children
