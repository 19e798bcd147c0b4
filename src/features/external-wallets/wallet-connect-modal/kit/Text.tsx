import type { ComponentProps } from 'react'
import { Text as PlainText } from '@/ui/primitives/Text'
import { useTheme } from './theme'

/** Text in the colour of the modal's theme. */
export function Text({ color, ...text }: ComponentProps<typeof PlainText>) {
  const { foreground1 } = useTheme()
  return <PlainText {...text} color={color ?? foreground1} />
}
