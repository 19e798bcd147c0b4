import type { ReactNode } from 'react'

/** Blurs what lies under its parent. Only iOS draws it; elsewhere the parent's own fill does. */
export const LightBlur: (props: { amount: number; tint?: 'light' | 'dark' }) => ReactNode = () => null
