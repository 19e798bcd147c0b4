import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import type { EnrichedWallet } from '@/features/customer/linked-wallets/externalWalletModel'
import { getFiatSymbol } from '@/ui/format/currencies'
import { trimWalletAddress } from '@/ui/format/numbers'
import { colorFromString } from '@/ui/format/colorFromString'
import { Logo } from '@/ui/images/Logo'
import { Badge } from '@/ui/labels/Badge'
import { ProfileSphere } from '@/ui/primitives/ProfileSphere'
import { CellItem } from '@/ui/rows/CellItem'
import { calcDesignSize, colors } from '@/ui/tokens'

interface AccountCardProps {
  wallet: Pick<EnrichedWallet, 'address' | 'walletBalance'> & { verified?: boolean }
  /** The logo of the wallet's app. */
  imageUrl?: string | null
  /** The currency of the balance, such as "EUR". */
  currency?: string
  isSelected?: boolean
  /** Shown at the right end, instead of the badge and the tick. */
  mark?: ReactNode
  /** Shown instead of the short address and the wallet's avatar. */
  own?: { title: string; picture: ReactNode }
  onPress?: () => void
  /** Shown below the wallet. */
  children?: ReactNode
}

/** A balance in the format of the wallet cards: €1234.57. */
export const walletBalanceText = (balance: string, currency?: string) =>
  `${getFiatSymbol(currency)}${Number(balance) ? Number(balance).toFixed(2) : 0}`

/** A linked wallet with its total balance. */
export function AccountCard({
  wallet: { address, verified, walletBalance },
  imageUrl,
  currency,
  isSelected,
  mark,
  own,
  onPress,
  children,
}: AccountCardProps) {
  const shortAddress = trimWalletAddress(address)
  return (
    <View style={styles.card}>
      <CellItem
        index={0}
        length={1}
        customImageChild={own?.picture ?? <WalletAvatar address={address} imageUrl={imageUrl} />}
        title={own?.title ?? shortAddress}
        subtitle={walletBalance ? walletBalanceText(walletBalance, currency) : undefined}
        rightChild={
          mark ??
          (verified && (
            <Badge text="Verified" color={colors['green-60']} backgroundColor={colors['green-5']} />
          ))
        }
        isSelected={isSelected && !mark}
        hideArrow
        onItemPress={onPress}
        customStyle={styles.cell}
        testID={onPress && shortAddress}
      />
      {children}
    </View>
  )
}

/** Each address has its own colour, so that the customer can tell the wallets apart. */
const WalletAvatar = ({ address, imageUrl }: { address: string; imageUrl?: string | null }) => (
  <View style={[styles.avatar, { backgroundColor: colorFromString(address) }]}>
    <ProfileSphere size={AVATAR} />
    {!!imageUrl && <Logo uri={imageUrl} size={20} style={styles.app} />}
  </View>
)

const AVATAR = calcDesignSize(50)

const styles = StyleSheet.create({
  card: {
    backgroundColor: colors['primary-white'],
    borderColor: colors['grey-20'],
    borderRadius: calcDesignSize(20),
    borderWidth: calcDesignSize(0.5),
    gap: calcDesignSize(16),
    padding: calcDesignSize(16),
  },
  cell: { paddingHorizontal: 0, width: '100%' },
  avatar: { borderRadius: AVATAR / 2, height: AVATAR, width: AVATAR },
  app: {
    backgroundColor: colors['primary-white'],
    bottom: calcDesignSize(-2),
    position: 'absolute',
    right: calcDesignSize(-2),
  },
})
