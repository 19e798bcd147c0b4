import type { Page } from '@playwright/test'
import type { TransactionGroup, TransactionType } from '@/features/customer/transactions/transactionModel'
import { expect, type TestAccount } from './fixtures'

/** Sends a request to the backend, as another device of the customer would: a POST with `data`, a GET without. */
export async function callBackend<Data>(
  page: Page,
  { token }: TestAccount,
  path: string,
  data?: object,
): Promise<Data> {
  const response = await page.request.fetch(`/api/${path}`, {
    method: data ? 'POST' : 'GET',
    headers: { Authorization: `Bearer ${token}` },
    data,
  })
  expect(response.ok()).toBe(true)
  return (await response.json()).data
}

/** The customer's transactions of a type, the newest first. */
export async function transactionsOf(page: Page, account: TestAccount, type: TransactionType) {
  const path = `transaction/group/list?type=${type}`
  // The sandbox can leave out an empty list, as many servers do.
  return (await callBackend<TransactionGroup[] | undefined>(page, account, path)) ?? []
}
