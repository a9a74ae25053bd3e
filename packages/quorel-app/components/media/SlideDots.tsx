import Box from '@mui/material/Box'
import ButtonBase from '@mui/material/ButtonBase'
import Stack from '@mui/material/Stack'
import type { SxProps, Theme } from '@mui/material/styles'
import { layerSx } from 'quorel-ui/theme/layerSx.ts'

interface Props {
  count: number
  index: number
  /** Makes each dot a button that leads to its slide. */
  links?: { labelOf: (place: number) => string; onClick: (place: number) => void }
  sx?: SxProps<Theme>
}

const Dot = ({ isShown }: { isShown: boolean }) => (
  <Box
    sx={{ m: 1, width: 8, height: 8, borderRadius: '50%', bgcolor: isShown ? 'primary.main' : 'grey.300' }}
  />
)

/** Which of several slides is shown. */
export const SlideDots = ({ count, index, links, sx }: Props) => (
  <Stack direction="row" sx={layerSx({ flexWrap: 'wrap', justifyContent: 'center' }, sx)}>
    {Array.from({ length: count }, (_, place) =>
      links ? (
        <ButtonBase
          key={place}
          aria-label={links.labelOf(place)}
          aria-current={place === index}
          onClick={() => links.onClick(place)}
          sx={{ p: 1, borderRadius: '50%' }}
        >
          <Dot isShown={place === index} />
        </ButtonBase>
      ) : (
        <Dot key={place} isShown={place === index} />
      ),
    )}
  </Stack>
)
