import CircularProgress from '@mui/material/CircularProgress'

/** The house's loading picture, 50 × 50 px. */
export function LoadingImage() {
  return <CircularProgress />
}
