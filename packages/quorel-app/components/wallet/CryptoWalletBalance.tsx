import Stack from '@mui/material/Stack'
import { EmphasizedNumber } from 'quorel-ui'
import { StorageImage } from '#/components/media/StorageImage'

interface Props {
  cryptoWalletBalance: string
  /** Names the chain's picture. */
  cryptoCurrency?: string
}

export const CryptoWalletBalance = ({ cryptoWalletBalance, cryptoCurrency = 'polygon' }: Props) => (
  <Stack direction="row" sx={{ gap: 2, alignItems: 'center', justifyContent: 'center' }}>
    <StorageImage
      target="common"
      src={`images/nft/${cryptoCurrency}.png`}
      width={40}
      height={40}
      alt={cryptoCurrency}
    />
    <EmphasizedNumber
      sx={{ minWidth: 120, fontSize: 32, lineHeight: '40px', textAlign: 'center', color: 'text.secondary' }}
    >
      {cryptoWalletBalance.slice(0, 8)}
    </EmphasizedNumber>
  </Stack>
)
