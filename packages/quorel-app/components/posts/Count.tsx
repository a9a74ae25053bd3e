import Typography from '@mui/material/Typography'

/** The number beside a like or reply button. */
export const Count = ({ children }: { children?: number | null }) => (
  <Typography variant="caption" color="textSecondary" sx={{ minWidth: 16, mr: 2 }}>
    {children ?? 0}
  </Typography>
)
