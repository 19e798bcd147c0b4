import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { Icon } from '@/ui/primitives/Icon'
import { calcDesignSize, colors } from '@/ui/tokens'
import { Option } from './Option'

/**
 * Shown below a list of linked wallets to choose from. After linking a new wallet, the customer returns to that list.
 */
export const NewWalletOption = () => (
  <Option
    title="Connect a new wallet"
    subtitle="Paste an address or connect to your mobile wallet app"
    leftIcon={<Icon name="wallet" size={calcDesignSize(24)} color={colors['blue-50']} />}
    onPress={() => navigate(ROUTES.SELECT_WALLET, { AutoBuyFlow: true })}
  />
)
