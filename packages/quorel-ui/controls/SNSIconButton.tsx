import MuiIconButton, { type IconButtonProps } from '@mui/material/IconButton'
import type { SvgIconProps } from '@mui/material/SvgIcon'
import type { AnchorHTMLAttributes, ComponentType } from 'react'
import * as SnsIcons from '../displays/snsIcons.tsx'
import { layerSx } from '../theme/layerSx.ts'

type SNSIconButtonProps = Omit<IconButtonProps, 'color' | 'size'> &
  Pick<AnchorHTMLAttributes<HTMLAnchorElement>, 'href' | 'target' | 'rel'> & {
    size?: SvgIconProps['fontSize']
    bgcolor?: string
    color?: string
  }

/*#__NO_SIDE_EFFECTS__*/
const networkButton = (name: string, Icon: ComponentType<SvgIconProps>) =>
  function NetworkButton({ size = 'medium', bgcolor, color = 'inherit', sx, ...props }: SNSIconButtonProps) {
    return (
      <MuiIconButton
        aria-label={name}
        {...props}
        sx={layerSx(
          { width: 'auto', height: 'auto', p: 0, '&, &:hover': { bgcolor }, '& svg': { color } },
          sx,
        )}
      >
        <Icon fontSize={size} />
      </MuiIconButton>
    )
  }

export const Facebook = networkButton('Facebook', SnsIcons.Facebook)
export const Instagram = networkButton('Instagram', SnsIcons.Instagram)
export const Share = networkButton('Share', SnsIcons.Share)
export const Tiktok = networkButton('TikTok', SnsIcons.Tiktok)
export const Twitter = networkButton('Twitter', SnsIcons.Twitter)
export const Youtube = networkButton('YouTube', SnsIcons.Youtube)
