import { get, post } from '@/services/api/requests'
import { createMutationUnit, type MutationUnitProps } from '@/services/query/createMutationUnit'
import { createQueryUnit, type QueryUnitProps } from '@/services/query/createQueryUnit'
import { ProductsNamesEnum } from './productNames'

export type ProductId = `${ProductsNamesEnum}`

/** Who asks, and about what. Both can be left out. */
interface WaitlistQuestion {
  email?: string
  productId?: ProductId
}

/** How far the roll-out of a product has come; 1 is complete. */
export interface ProductProgress {
  product: ProductId
  progress: number
}

export const postSubscribeToProduct = ({ email, productId }: WaitlistQuestion) =>
  post('waitlist/subscribe', { email, product: productId, user_type: 'RETAIL' })

/** The customer's place in the queue of a product, or without a question how many wait in all. */
export const getSubscriptionsCounter = ({ email, productId }: WaitlistQuestion) =>
  post<{ counter?: number | null } | null>('waitlist/counter', { email, product: productId })

/** What the customer waits for. */
export const getSubscribedProducts = ({ email, productId }: WaitlistQuestion) =>
  post<{ products?: ProductId[] | null } | null>('waitlist/check', { email, product: productId })

export const getProductsProgress = () => get<ProductProgress[] | null>('waitlist/product-progress')

const HALFWAY = 0.41369277507434443

/** Shown until the backend tells better. */
const FALLBACK: ProductProgress[] = [
  { product: ProductsNamesEnum.WEB3_CARD, progress: 0.17766743004760246 },
  { product: ProductsNamesEnum.BUY_CRYPTO, progress: HALFWAY },
  { product: ProductsNamesEnum.CASH_OUT, progress: HALFWAY },
  { product: ProductsNamesEnum.BANK_TRANSFER, progress: HALFWAY },
  { product: ProductsNamesEnum.PAYMENT_LINKS, progress: HALFWAY },
]

const useProgress = createQueryUnit('productsProgress', getProductsProgress, { retry: false })

export function useProductsProgressApi(props?: QueryUnitProps<ProductProgress[] | null>) {
  const { data, isLoading, isError, error } = useProgress(props)
  return { data: data ?? FALLBACK, isLoading, isError, error }
}

export const useSubscribeToProductApi = createMutationUnit('subscribeToProduct', postSubscribeToProduct)

const useCheck = createMutationUnit('check', getSubscribedProducts)
const useCounter = createMutationUnit('count', getSubscriptionsCounter)

/**
 * Where the customer stands in the queues. Every check is followed by the general counter, whatever became of it;
 * the place in the queue of one product is a question of its own. While a new answer is awaited there is none.
 */
export function useSubscribedProductsAndCounterApi({
  onSuccessHandler,
  onErrorHandler,
}: MutationUnitProps<unknown> = {}) {
  const handlers = { onSuccessHandler, onErrorHandler }
  const general = useCounter(handlers)
  const position = useCounter(handlers)
  const countAll = () => general.count({})
  const products = useCheck({
    onSuccessHandler: answer => {
      countAll()
      onSuccessHandler?.(answer)
    },
    onErrorHandler: error => {
      countAll()
      onErrorHandler?.(error)
    },
  })
  return {
    getSubscribedProductsAndCounter: products.check,
    getSubscriberPosition: position.count,
    data: { products: products.data?.products ?? [], counter: general.data?.counter ?? 0 },
    subscriberPosition: position.data?.counter ?? 0,
    isLoading: products.isLoading || general.isLoading || position.isLoading,
    isError: products.isError || general.isError,
    isSuccess: products.isSuccess,
  }
}
