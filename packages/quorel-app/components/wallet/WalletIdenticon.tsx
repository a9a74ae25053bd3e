import Box from '@mui/material/Box'
import jazzicon, { jsNumberForAddress } from 'react-jazzicon'

// A bundler hands over the whole CommonJS module as the default, a test runner the component.
const Jazzicon = (jazzicon as unknown as { default?: typeof jazzicon }).default ?? jazzicon

const diameter = 20

export const WalletIdenticon = ({ walletAddress }: { walletAddress: string }) => (
  <Box aria-hidden sx={{ display: 'flex', width: diameter, height: diameter }}>
    {walletAddress && <Jazzicon diameter={diameter} seed={jsNumberForAddress(walletAddress)} />}
  </Box>
)
