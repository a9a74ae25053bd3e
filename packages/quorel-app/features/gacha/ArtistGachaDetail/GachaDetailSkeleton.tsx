import Box from '@mui/material/Box'
import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import { drawButtonHeight } from './GachaDrawButtons'
import { InfoButtons } from './GachaInfoRow'
import { slideHeight } from './GachaSlide'

export const GachaDetailSkeleton = () => (
  <>
    <Skeleton variant="rectangular" sx={slideHeight} />
    <Stack inert spacing={4} sx={{ px: 5, py: 4 }}>
      <Box sx={{ display: 'flex', alignItems: 'center', gap: 2, minHeight: 36 }}>
        <Box sx={{ flex: 1 }}>
          <Skeleton width="75%" />
        </Box>
        <InfoButtons />
      </Box>
      <Stack direction="row" spacing={3}>
        {[1, 10].map((count) => (
          <Skeleton
            key={count}
            variant="rounded"
            height={drawButtonHeight}
            sx={{ flex: 1, borderRadius: 3 }}
          />
        ))}
      </Stack>
      <Skeleton width="30%" sx={{ alignSelf: 'flex-end' }} />
    </Stack>
  </>
)
