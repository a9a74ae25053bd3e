import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import { Button, type ButtonProps } from 'quorel-ui'

export interface StepButtonsProps {
  main?: ButtonProps | false
  /** A text button: the way back or out. */
  second?: ButtonProps | false
}

/** The foot of a step. */
export const StepButtons = ({ main, second }: StepButtonsProps) => (
  <Stack sx={{ width: 'fit-content', maxWidth: 1, mx: 'auto', gap: 3 }}>
    {main && <Button size="main" {...main} sx={{ width: 1 }} />}
    {second && <Button variant="text" {...second} sx={{ width: 1 }} />}
  </Stack>
)

export const ButtonSkeleton = () => (
  <Skeleton
    variant="rounded"
    width={244}
    height={44}
    sx={{ mx: 'auto', borderRadius: '22px', bgcolor: 'grey.100' }}
  />
)
