import type { ReactNode } from 'react'

/** Joins the texts among a component's children. Elements are left out. */
export function textOf(children: ReactNode): string {
  if (typeof children === 'string' || typeof children === 'number') return String(children)
  if (Array.isArray(children)) return children.map(textOf).join('')
  return ''
}

/**
 * Puts non-breaking spaces between the thousands of an amount, so that no line ends there. This only changes the text
 * on the screen, and not what is copied or sent.
 */
export function keepAmountsOnOneLine(children: ReactNode): ReactNode {
  if (typeof children === 'string') return children.replace(/(\d) (?=\d{3}(?!\d))/g, '$1\u00A0')
  return Array.isArray(children) ? children.map(keepAmountsOnOneLine) : children
}
