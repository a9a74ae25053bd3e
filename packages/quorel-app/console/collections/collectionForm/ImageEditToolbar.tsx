import ButtonBase, { type ButtonBaseProps } from '@mui/material/ButtonBase'
import Stack from '@mui/material/Stack'
import { Icons } from 'quorel-ui'
import { RatioType } from '#/components/uploads/cropArea'
import type { ImageEditToolbarProps } from '#/components/uploads/ImageEditModal'
import { useTranslator } from '#/i18n/useTranslator'

const shapes = [
  { type: RatioType.ORIGINAL, Icon: Icons.Reset, text: 'originalSize' },
  { type: RatioType.RECTANGLE, Icon: Icons.Rectangle, text: 'rectangleSize' },
] as const

export function ImageEditToolbar({ ratioType, onChangeRatioType, onChangeRotate }: ImageEditToolbarProps) {
  const { t } = useTranslator('consoleCollectionCreate')
  return (
    <Stack direction="row" sx={{ gap: 2, px: 3 }}>
      {shapes.map(({ type, Icon, text }) => (
        <CropToolButton key={type} aria-pressed={type === ratioType} onClick={() => onChangeRatioType(type)}>
          <Icon />
          {t(text)}
        </CropToolButton>
      ))}
      <CropToolButton onClick={onChangeRotate} style={{ marginLeft: 'auto' }}>
        <Icons.Rotate variant="v2" />
        {t('rotate')}
      </CropToolButton>
    </Stack>
  )
}

const CropToolButton = (props: ButtonBaseProps) => (
  <ButtonBase
    {...props}
    sx={{
      flexDirection: 'column',
      gap: 1,
      minWidth: 56,
      py: 3,
      typography: 'overline',
      color: 'common.white',
      '&[aria-pressed=true]': { color: 'primary.main' },
      '& svg': { color: 'inherit' },
    }}
  />
)
