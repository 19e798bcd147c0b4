import { cleanup, fireEvent, render, screen } from '@testing-library/react'
import { afterEach, expect, it, vi } from 'vitest'
import { handleCopy } from '../helpers/copy'
import { CellItem, type CellItemProps } from './CellItem'
import { firstCapitalized, replaceNullWithEmptyString } from './cellText'
import { ComponentContainer } from './ComponentContainer'
import { ComponentContainerList } from './ComponentContainerList'
import { Row, type RowProps } from './Row'
import { RowWithCopy, type RowWithCopyProps } from './RowWithCopy'

vi.mock('../helpers/copy', () => ({ handleCopy: vi.fn() }))

afterEach(() => {
  cleanup()
  vi.mocked(handleCopy).mockClear()
})

it('a section header needs a title, a right label and an action', () => {
  const action = vi.fn()
  const header = { labelName: 'Cards', rightButtonLabel: 'See all', onPressRightButton: action }
  const { rerender } = render(<ComponentContainer {...header} />)
  fireEvent.click(screen.getByRole('button', { name: 'See all' }))
  expect(action).toHaveBeenCalledOnce()

  for (const missing of ['labelName', 'rightButtonLabel', 'onPressRightButton'] as const) {
    rerender(<ComponentContainer {...header} {...{ [missing]: undefined }} />)
    expect(screen.queryByText('Cards')).toBeNull()
  }
  rerender(<ComponentContainer {...header} rightButtonLabel=" " />)
  expect(screen.getByText('Cards')).toBeTruthy()
  expect(screen.queryByRole('button')).toBeNull()
})

it.each<[string, RowProps, { value: boolean; child: boolean }]>([
  ['its value', {}, { value: true, child: false }],
  ['a view in place of the value', { valueChild: <b>child</b> }, { value: false, child: true }],
  [
    'only a skeleton while loading',
    { valueChild: <b>child</b>, isLoading: true },
    { value: false, child: false },
  ],
])('a row shows %s', (_, props, shown) => {
  render(<Row label="Rate" value="1.2" subValue="about" {...props} />)
  expect(!!screen.queryByTestId('Rate-value')).toBe(shown.value)
  expect(!!screen.queryByText('about')).toBe(shown.value)
  expect(!!screen.queryByText('child')).toBe(shown.child)
})

it.each<[string, RowWithCopyProps, string[][]]>([
  ['the shown value', {}, [['IBAN', 'PT50']]],
  ['the whole value behind a shortened one', { actualValue: 'PT50 0002' }, [['IBAN', 'PT50 0002']]],
  ['the shown value where the whole one is empty', { actualValue: '' }, [['IBAN', 'PT50']]],
  ['nothing when it has an action of its own', { onPress: () => {} }, []],
  ['nothing while it is hidden', { showBlurContent: true }, []],
  ['nothing where there is nothing', { value: '' }, []],
])('a press on a row copies %s', (_, props, copied) => {
  render(<RowWithCopy label="IBAN" value="PT50" {...props} />)
  fireEvent.click(screen.getByTestId('IBAN-copy'))
  expect(vi.mocked(handleCopy).mock.calls).toEqual(copied)
})

it('leaves no gap below the last row of a list', () => {
  render(<ComponentContainerList list={[{ label: 'a' }, { label: 'b' }]} />)
  const gapBelow = (label: string) =>
    getComputedStyle(screen.getByTestId(`${label}-value`).parentElement!.parentElement!.parentElement!)
      .marginBottom
  expect(parseFloat(gapBelow('a'))).toBeGreaterThan(0)
  expect(parseFloat(gapBelow('b')) || 0).toBe(0)
})

it.each<[CellItemProps, { mark?: string; sphere: boolean }]>([
  [{}, { mark: 'cell-chevron', sphere: true }],
  [{ hideArrow: true, imageInitials: 'AS' }, { sphere: false }],
  [
    { hideArrow: true, isSelected: true, imageUrl: 'a.png' },
    { mark: 'cell-tick', sphere: false },
  ],
])('a cell with %j shows %j', (props, { mark, sphere }) => {
  render(<CellItem index={0} length={1} title="Ana" {...props} />)
  expect(screen.queryAllByTestId(/^cell-(tick|chevron)$/).map(icon => icon.dataset.testid)).toEqual(
    mark ? [mark] : [],
  )
  expect(!!screen.queryByTestId('profileSphereBaseGradient')).toBe(sphere)
})

it('a cell reacts only when it has an action', () => {
  const onItemPress = vi.fn()
  const { rerender } = render(<CellItem index={3} title="Ana" />)
  expect(screen.queryByRole('button')).toBeNull()
  rerender(<CellItem index={3} title="Ana" onItemPress={onItemPress} />)
  fireEvent.click(screen.getByTestId('3-cell-item'))
  expect(onItemPress).toHaveBeenCalledOnce()
})

it.each([
  ['USDC pool', 'USDC'],
  ['bank-transfer fee', 'BANK TRANSFER'],
  ["l'été 2", 'LETE'],
  ['baseUsd2', 'BASE USD 2'],
  ['EURe', 'EURE'],
  [' USDC', ''],
  ['', undefined],
  [undefined, undefined],
])('the first word of %j in capitals is %j', (text, word) => {
  expect(firstCapitalized(text)).toBe(word)
})

it('replaces missing form values with an empty string', () => {
  expect(['Ana', null, undefined, 0, false].map(replaceNullWithEmptyString)).toEqual(['Ana', '', '', '', ''])
})
