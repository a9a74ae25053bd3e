import type { SvgIconProps } from '@mui/material/SvgIcon'
import { drawIcon } from './drawIcon.tsx'

const SolidCoin = drawIcon(
  <path
    fillRule="evenodd"
    d="M12 2a10 10 0 1 0 0 20 10 10 0 0 0 0-20zM8.8 6.5H13a3.7 3.7 0 0 1 0 7.4h-2.1v3.6H8.8zm2.1 2v3.4H13a1.7 1.7 0 0 0 0-3.4z"
  />,
)

const OutlinedCoin = drawIcon(
  <path
    fillRule="evenodd"
    d="M12 2a10 10 0 1 0 0 20 10 10 0 0 0 0-20zm0 1.8a8.2 8.2 0 1 1 0 16.4 8.2 8.2 0 0 1 0-16.4zM9.2 7.2h3.7a3.3 3.3 0 0 1 0 6.6H11v3H9.2zm1.8 1.7v3.2h1.9a1.6 1.6 0 0 0 0-3.2z"
  />,
)

export function Point({ unique = true, ...props }: SvgIconProps & { unique?: boolean }) {
  return unique ? <SolidCoin {...props} /> : <OutlinedCoin {...props} />
}
