import {
  ASSETS_TYPES_ENUM,
  RAMP_DIRECTION,
  type AvailableAsset,
} from '@/features/customer/wallet/walletModel'
import { get } from '@/services/api/requests'
import { createQueryUnit, type QueryUnitProps } from '@/services/query/createQueryUnit'

const segments: Record<RAMP_DIRECTION, string> = {
  [RAMP_DIRECTION.ON_RAMP]: 'regular-on-ramp',
  [RAMP_DIRECTION.OFF_RAMP]: 'regular-off-ramp',
  [RAMP_DIRECTION.MAGIC_WALLET_ON_RAMP]: 'magic-on-ramp',
  [RAMP_DIRECTION.MAGIC_WALLET]: 'magic-off-ramp',
  [RAMP_DIRECTION.BRIDGE_IN]: 'magic-bridge-in',
  [RAMP_DIRECTION.BRIDGE_OUT]: 'magic-bridge-out',
  [RAMP_DIRECTION.MAGIC_EXCHANGE_IN]: 'magic-exchange-in',
  [RAMP_DIRECTION.MAGIC_EXCHANGE_OUT]: 'magic-exchange-out',
  [RAMP_DIRECTION.MAGIC_TRADE]: 'magic-trade',
  [RAMP_DIRECTION.MAGIC_HOME]: 'magic-home',
  [RAMP_DIRECTION.MAGIC_YIELD_IN]: 'magic-yield-in',
  [RAMP_DIRECTION.MAGIC_YIELD_OUT]: 'magic-yield-out',
}

export interface CatalogueRequest {
  assetType: `${ASSETS_TYPES_ENUM}`
  /** By default, assets that can be bought. */
  rampDirection?: `${RAMP_DIRECTION}`
  /** Query parameters, such as the savings pool that the assets are for. */
  params?: Record<string, string>
}

/** Loads the assets that are available in a direction. For trading, the response is a record that contains them. */
export async function getAvailableAssets<Data = AvailableAsset[]>(request: CatalogueRequest) {
  const { assetType, rampDirection = RAMP_DIRECTION.ON_RAMP, params } = request
  const type = assetType === ASSETS_TYPES_ENUM.ASSET_TYPE_FIAT ? 'fiat' : 'crypto'
  const query = params ? `?${new URLSearchParams(params).toString()}` : ''
  const response = await get<Data | null>(`asset/available/${type}/${segments[rampDirection]}${query}`)
  // The backend may leave out an empty list.
  return response ?? ([] as Data)
}

const useCatalogue = createQueryUnit('ASSET_TYPE_CRYPTO-ON_RAMP', getAvailableAssets<unknown>, {
  keyOf: ({ params }) => params,
})

interface CatalogueProps<Data, Shown>
  extends
    Omit<
      QueryUnitProps<Shown>,
      'params' | 'customQueryKey' | 'refetchInterval' | 'onBackgroundSuccessHandler'
    >,
    CatalogueRequest {
  refetchInterval?: QueryUnitProps<unknown>['refetchInterval']
  /** Converts the response for the caller. */
  select?: (response: Data) => Shown
}

/** The catalogue of one asset type and one direction. Callers with the same request share one response. */
export function useGetAvailableAssets<Data = AvailableAsset[], Shown = Data>({
  assetType,
  rampDirection = RAMP_DIRECTION.ON_RAMP,
  params,
  select,
  onSuccessHandler,
  ...props
}: CatalogueProps<Data, Shown>) {
  const shownOf = (response: Data) => (select ? select(response) : (response as unknown as Shown))
  const { data, ...query } = useCatalogue({
    ...props,
    customQueryKey: `${assetType}-${rampDirection}`,
    params: { assetType, rampDirection, params },
    onSuccessHandler: response => onSuccessHandler?.(shownOf(response as Data)),
  })
  const shown = data === undefined || data === null ? ([] as Shown) : shownOf(data as Data)
  return { ...query, data: shown }
}
