import type { ReactNode } from 'react'
import { Text } from '../primitives/Text'
import { colors, type TextWeight } from '../tokens'

interface RedactedTextProps {
  hasSubtitle: boolean
  titleWeight: TextWeight
  /** The texts to hide. Only iOS uses them. */
  children: ReactNode
}

/** Asterisks in place of a title and its subtitle. iOS blurs the real texts instead. */
export function RedactedText({ hasSubtitle, titleWeight }: RedactedTextProps) {
  return (
    <>
      <Text size={17} weight={titleWeight}>
        ***** ****
      </Text>
      {hasSubtitle && (
        <Text size={15} color={colors['grey-60']}>
          *** *** ***
        </Text>
      )}
    </>
  )
}
