import { createElement, type ComponentType } from 'react'

export type NavInfoComponent = ComponentType<{ onPress: () => void }>

/** What the opener of these screens shows above their buttons. A link can only bring a string, which is ignored. */
export const navInfo = (Component: NavInfoComponent | undefined, onPress: () => void) =>
  Component && typeof Component !== 'string' ? createElement(Component, { onPress }) : undefined
