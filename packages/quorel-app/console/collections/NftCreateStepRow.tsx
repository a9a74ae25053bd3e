import CircularProgress from '@mui/material/CircularProgress'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Icons } from 'quorel-ui'

export const NftCreateStepStatus = { Error: -1, Creating: 0, Completed: 1 } as const
export type NftCreateStepStatus = (typeof NftCreateStepStatus)[keyof typeof NftCreateStepStatus]

export interface NftCreateStep {
  status: NftCreateStepStatus
  label: string
}

const marks = {
  [NftCreateStepStatus.Error]: <Icons.Error color="error" />,
  [NftCreateStepStatus.Creating]: <CircularProgress size={24} />,
  [NftCreateStepStatus.Completed]: <Icons.Complete color="info" />,
}

export const NftCreateStepRow = ({ heading, step }: { heading?: string; step: NftCreateStep }) => (
  <Stack direction="row" sx={{ alignItems: 'center', gap: 4, py: 2, textAlign: 'start' }}>
    {marks[step.status]}
    <div>
      {heading && (
        <Typography variant="overline" component="p" color="textSecondary">
          {heading}
        </Typography>
      )}
      <Typography variant="body2">{step.label}</Typography>
    </div>
  </Stack>
)
