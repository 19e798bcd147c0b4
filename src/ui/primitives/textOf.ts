import type { ReactNode } from 'react'

/** The plain text among a component's children. */
export function textOf(children: ReactNode): string {
  if (typeof children === 'string' || typeof children === 'number') return String(children)
  if (Array.isArray(children)) return children.map(textOf).join('')
  return ''
}

/** No line ends between the thousands of a sum. Only what is drawn changes: what is copied or sent is made elsewhere. */
export function keepSumsWhole(children: ReactNode): ReactNode {
  if (typeof children === 'string') return children.replace(/(\d) (?=\d{3}(?!\d))/g, '$1\u00A0')
  return Array.isArray(children) ? children.map(keepSumsWhole) : children
}
