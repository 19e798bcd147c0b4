import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Badge } from '@/ui/labels/Badge'
import { AmountLabel } from '@/ui/labels/AmountLabel'
import { PageLayout } from '@/ui/layout/PageLayout'
import { InfromationModal } from '@/ui/modals/InfromationModal'
import { Icon } from '@/ui/primitives/Icon'
import { TextLink } from '@/ui/primitives/inlineText'
import { Text } from '@/ui/primitives/Text'
import { Touchable } from '@/ui/primitives/Touchable'
import { AmountSkeleton } from '@/ui/skeletons/AmountSkeleton'
import { calcDesignSize, colors } from '@/ui/tokens'
import { openCashbackTerms } from './CashbackBoostModal'
import { CashbackHomeView } from './CashbackHomeView'
import { useMagicWalletCashback } from './useMagicWalletCashback'

const explanation = {
  customContent: (
    <Text size={17}>
      Details on how cashback works in our <TextLink onPress={openCashbackTerms}>Cashback T&Cs</TextLink>
    </Text>
  ),
}

/** The cashback earned with card payments, and the button that withdraws it. */
export function MagicWalletCashback() {
  const cashback = useMagicWalletCashback()
  const [isExplained, setIsExplained] = useState(false)
  const { amount } = cashback
  const { percentage } = cashback.magicWalletCashback.cashbackInfo
  // The first character of the whole part is the currency sign.
  const [whole = ''] = amount.split('.')
  return (
    <>
      <PageLayout
        headerTitle="Cashback"
        leftButtonProps={cashback.leftButtonProps}
        rightButtonProps={cashback.rightButtonProps}
        scrollEnabled
      >
        <View style={styles.badges}>
          {!!percentage && (
            <Badge type="large" text={`${percentage}%`} textSize={15} color={colors['blue-50']} />
          )}
          {cashback.showCashbackBoostFlame && (
            <Touchable aria-label="Boosts" hitSlop={10} onPress={cashback.handleShowCashbackBoostFlame}>
              <Badge
                type="large"
                text={cashback.flameBadgeText}
                textSize={15}
                color={colors['orange-50']}
                backgroundColor={colors['orange-10']}
                rightChild={<Icon name="flame" size={calcDesignSize(16)} color={colors['orange-50']} />}
              />
            </Touchable>
          )}
        </View>
        {cashback.magicWalletCashback.cashbackBalance ? (
          <AmountLabel
            value={amount}
            customDecimalColor={
              Number(whole.slice(1).replace(/\s/g, '')) < 1 ? colors['primary-black'] : colors['grey-50']
            }
          />
        ) : (
          <View style={styles.unknown}>
            <AmountSkeleton width={150} height={32} />
          </View>
        )}
        <CashbackHomeView {...cashback} explain={() => setIsExplained(true)} />
      </PageLayout>
      {isExplained && (
        <InfromationModal modalContent={explanation} handleDismissModal={() => setIsExplained(false)} />
      )}
    </>
  )
}

const styles = StyleSheet.create({
  // As high as the amount, so that nothing moves when the amount has loaded.
  unknown: { height: calcDesignSize(66), alignItems: 'center', justifyContent: 'center' },
  badges: { flexDirection: 'row', justifyContent: 'center', gap: calcDesignSize(8) },
})
