import { Divider, MenuListItem, type MenuListItemProps } from 'quorel-ui'
import { layerSx } from 'quorel-ui/theme/layerSx.ts'

/** The last row of a menu in a sheet, which closes it. */
export const CancelRow = ({ sx, ...props }: MenuListItemProps) => (
  <>
    <Divider />
    <MenuListItem
      {...props}
      primaryTypographyProps={{ color: 'primary' }}
      sx={layerSx({ justifyContent: 'center', columnGap: 0 }, sx)}
    />
  </>
)
