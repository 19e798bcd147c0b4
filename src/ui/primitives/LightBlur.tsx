import type { ReactNode } from 'react'

/**
 * Blurs the content behind its parent. It only works on iOS. On other platforms, the parent's own background must cover
 * that content.
 */
export const LightBlur: (props: { amount: number; tint?: 'light' | 'dark' }) => ReactNode = () => null
