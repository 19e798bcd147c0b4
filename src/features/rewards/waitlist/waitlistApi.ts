import { get, post } from '@/services/api/requests'
import { createMutationUnit, type MutationUnitProps } from '@/services/query/createMutationUnit'
import { createQueryUnit, type QueryUnitProps } from '@/services/query/createQueryUnit'
import { ProductsNamesEnum } from './productNames'

export type ProductId = `${ProductsNamesEnum}`

/** The customer and the product that a request is about. Both can be left out. */
interface WaitlistRequest {
  email?: string
  productId?: ProductId
}

/** The progress of a product's roll-out. 1 means complete. */
export interface ProductProgress {
  product: ProductId
  progress: number
}

export const postSubscribeToProduct = ({ email, productId }: WaitlistRequest) =>
  post('waitlist/subscribe', { email, product: productId, user_type: 'RETAIL' })

/** The customer's place in the queue for a product. Without parameters, the number of all people who are waiting. */
export const getSubscriptionsCounter = ({ email, productId }: WaitlistRequest) =>
  post<{ counter?: number | null } | null>('waitlist/counter', { email, product: productId })

/** The products that the customer is waiting for. */
export const getSubscribedProducts = ({ email, productId }: WaitlistRequest) =>
  post<{ products?: ProductId[] | null } | null>('waitlist/check', { email, product: productId })

export const getProductsProgress = () => get<ProductProgress[] | null>('waitlist/product-progress')

const HALFWAY = 0.41369277507434443

/** Shown until the backend has sent the real progress. */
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
 * The customer's places in the queues. After each check of the products, the general counter is requested, whether the
 * check succeeded or not. The place in the queue for one product needs its own request. While a new response is
 * pending, its value is empty.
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
    onSuccessHandler: response => {
      countAll()
      onSuccessHandler?.(response)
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
