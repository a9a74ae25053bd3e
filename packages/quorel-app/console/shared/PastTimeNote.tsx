import Typography from '@mui/material/Typography'
import { useIsToCome } from './useIsToCome'

/** Under a field whose past time is allowed, but happens at once: `children` say what. */
export function PastTimeNote({ time, children }: { time: Date | null; children: string }) {
  const isToCome = useIsToCome(time)
  // One that is still being typed has no time yet.
  if (!time?.getTime() || isToCome) return null
  return (
    <Typography role="status" variant="body2" color="error">
      {children}
    </Typography>
  )
}
