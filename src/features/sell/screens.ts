import type { TransactionGroup } from '@/features/customer/transactions/transactionModel'
import { ROUTES } from '@/services/navigation/routes'
import type { ScreenTable } from '@/services/navigation/screenTable'
import type { NewAccountParams, RecipientParams } from './accounts/newAccount'
import type { SellAssetListParams } from './asset-list/SellAssetList'
import type { ExternalBankAccount } from './externalBankAccountApi'
import type { SellFlowParams } from './sale'
import type { SELL_FLOW_ENUM } from './sellFlow'

interface ManualTransferParams {
  orderDetails: TransactionGroup
  /** "modal" opens it over the order's details, without buttons. */
  type?: string
}

declare module '@/services/navigation/routeParams' {
  interface AppParamList {
    SellCrypto: { flow?: `${SELL_FLOW_ENUM}` }
    SellAssetList: SellAssetListParams
    ChooseDestination: SellFlowParams
    AddBankAccount: NewAccountParams
    AddRecipientName: RecipientParams
    AddRecipientAddress: RecipientParams
    SellOrderSummary: SellFlowParams & { selectedBank?: ExternalBankAccount }
    ManualSellTransfer: ManualTransferParams
    ManualSellTransferModal: ManualTransferParams
  }
}

const manualTransfer = () => import('./review/ManualSellTransfer').then(module => module.ManualSellTransfer)

export const sellScreens: ScreenTable = {
  [ROUTES.SellCrypto]: () => import('./amount/SellCrypto').then(module => module.SellCrypto),
  [ROUTES.SellAssetList]: () => import('./asset-list/SellAssetList').then(module => module.SellAssetList),
  [ROUTES.ChooseDestination]: () =>
    import('./accounts/ChooseDestination').then(module => module.ChooseDestination),
  [ROUTES.AddBankAccount]: () => import('./accounts/AddBankAccount').then(module => module.AddBankAccount),
  [ROUTES.AddRecipientName]: () =>
    import('./accounts/AddRecipientName').then(module => module.AddRecipientName),
  [ROUTES.AddRecipientAddress]: () =>
    import('./accounts/AddRecipientAddress').then(module => module.AddRecipientAddress),
  [ROUTES.SellOrderSummary]: () =>
    import('./review/SellOrderSummary').then(module => module.SellOrderSummary),
  [ROUTES.ManualSellTransfer]: manualTransfer,
  [ROUTES.ManualSellTransferModal]: manualTransfer,
}
