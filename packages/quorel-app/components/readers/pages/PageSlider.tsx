import Slider from '@mui/material/Slider'
import { useTranslator } from '#/i18n/useTranslator'
import { indexOfSliderValue, sliderValueOf } from './pageRules'

interface Props {
  index: number
  total: number
  isRightToLeft?: boolean
  onDrag: (index: number) => void
  onDrop: (index: number) => void
}

const filledFromRight = {
  '& .MuiSlider-rail': { bgcolor: 'primary.main', opacity: 1 },
  '& .MuiSlider-track': { bgcolor: 'grey.300', borderColor: 'grey.300' },
}

export function PageSlider({ index, total, isRightToLeft = false, onDrag, onDrop }: Props) {
  const { t } = useTranslator('frame')
  const indexOf = (value: number) => indexOfSliderValue(value, total, isRightToLeft)
  return (
    <Slider
      aria-label={t('page')}
      aria-valuetext={`${index + 1} / ${total}`}
      min={1}
      max={total}
      value={sliderValueOf(index, total, isRightToLeft)}
      disabled={total < 2}
      onChange={(_, value) => onDrag(indexOf(value))}
      onChangeCommitted={(_, value) => onDrop(indexOf(value))}
      sx={isRightToLeft ? filledFromRight : undefined}
    />
  )
}
