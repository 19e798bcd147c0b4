import { LogoLabel } from '@/ui/labels/LogoLabel'
import type { ContainerListRow } from '@/ui/rows/ComponentContainerList'
import { MISSING } from './detailTexts'
import { ShortId } from './ShortId'

/** The first characters of the transaction's id, and a button that copies the whole id. */
export const idRow = (id?: string, label = 'Order ID', copiedAs = label): ContainerListRow => ({
  label,
  value: id,
  valueChild: <ShortId id={id} label={copiedAs} />,
})

/** The name of a wallet, a chain or a token, with its logo if it has one. */
export const logoRow = (label: string, text?: string | null, logo?: string | null): ContainerListRow => {
  const value = text || MISSING
  return { label, value, valueChild: <LogoLabel hasLogo={!!logo} logo={logo} logoFrame={0.5} text={value} /> }
}
