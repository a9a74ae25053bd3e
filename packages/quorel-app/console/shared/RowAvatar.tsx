import { styled } from '@mui/material/styles'

const Disc = styled('span')(({ theme: { palette } }) => {
  const blot = (shape: string) => `radial-gradient(${shape}, ${palette.grey[400]} 90%, transparent)`
  return {
    flex: 'none',
    width: 28,
    height: 28,
    borderRadius: '50%',
    background: `center / cover ${palette.grey[100]}`,
    // Head and shoulders.
    backgroundImage: `${blot('5.5px at 50% 38%')}, ${blot('10px 8px at 50% 92%')}`,
  }
})

/** For long tables: as a background the picture needs no clipping, which would cost time while the page scrolls. */
export const RowAvatar = ({ src }: { src?: string | null }) => (
  <Disc style={{ backgroundImage: src ? `url(${JSON.stringify(src)})` : undefined }} />
)
