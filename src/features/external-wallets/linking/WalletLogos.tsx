import { StyleSheet, View } from 'react-native'
import { Svg, Path, Rect } from '@/platform/svg'
import { calcDesignSize } from '@/ui/tokens'

const WHITE = '#FFFFFF'

/** Each logo is 24 × 24, on a background in the colour of its brand. */
const logos = [
  {
    name: 'MetaMask',
    background: '#FFE9D6',
    shapes: [
      {
        d: 'M4.5 5 10 8.5h4L19.5 5l-1.2 6.2 1.2 3.3-1 3.3-3.4-1L13.5 19h-3l-1.6-2.2-3.4 1-1-3.3 1.2-3.3z',
        fill: '#F5841F',
      },
      { d: 'm8 12.2 2.4 1.5-2 .6zM16 12.2l-2.4 1.5 2 .6z', fill: '#2B2F36' },
    ],
  },
  {
    name: 'Trust Wallet',
    background: '#0500FF',
    shapes: [
      {
        d: 'M12 4.5c2 1.5 4.2 2.2 6.5 2.3 0 6.3-1.6 10-6.5 12.7-4.9-2.7-6.5-6.4-6.5-12.7 2.3-.1 4.5-.8 6.5-2.3z',
        fill: WHITE,
      },
    ],
  },
  {
    name: 'Phantom',
    background: '#AB9FF2',
    shapes: [
      {
        d: 'M5.5 17.5c0-7 2.3-11.5 7-11.5 3.8 0 6.5 2.8 6.5 6.5 0 2-1.2 3.5-2.8 3.5-1 0-1.5-.5-1.7-1-.8 1.5-2.2 3-3.7 3-1.2 0-1.6-.7-1.6-1.6-.8 1-1.8 1.8-2.7 1.8-.6 0-1-.2-1-.7z',
        fill: WHITE,
      },
      { d: 'M12 10.200h1.300v2.600H12zM15 10.200h1.300v2.600H15z', fill: '#AB9FF2' },
    ],
  },
  {
    name: 'WalletConnect',
    background: '#3396FF',
    shapes: [{ d: 'M7.5 9.800a6.5 6.5 0 0 1 9 0M5 12.300l3.5 3.4 3.5-3.4 3.5 3.4 3.5-3.4', stroke: WHITE }],
  },
  {
    name: 'Other wallets',
    background: '#E4E7E7',
    shapes: [
      {
        d: 'M5.5 8.500h11.500a1.5 1.5 0 0 1 1.5 1.500v6.500a1.5 1.5 0 0 1-1.5 1.500h-10a1.5 1.5 0 0 1-1.5-1.500zM5.5 8.500a1.5 1.5 0 0 1 1.5-2h8.500M15.2 13.200h.1',
        stroke: '#6E7777',
      },
    ],
  },
]

/** The logos of wallet apps that can be linked. */
export const WalletLogos = () => (
  <View style={styles.row} role="img" aria-label={logos.map(({ name }) => name).join(', ')}>
    {logos.map(({ name, background, shapes }) => (
      <Svg key={name} width={calcDesignSize(24)} height={calcDesignSize(24)} viewBox="0 0 24 24">
        <Rect width={24} height={24} rx={6} fill={background} />
        {shapes.map(({ d, fill = 'none', stroke }: { d: string; fill?: string; stroke?: string }) => (
          <Path
            key={d}
            d={d}
            fill={fill}
            stroke={stroke}
            strokeWidth={1.8}
            strokeLinecap="round"
            strokeLinejoin="round"
          />
        ))}
      </Svg>
    ))}
  </View>
)

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: calcDesignSize(6) } })
