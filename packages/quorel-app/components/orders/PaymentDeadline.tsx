import Typography from '@mui/material/Typography'

/** The box that says by when a convenience store must be paid. */
export const PaymentDeadline = ({ children }: { children: string }) => (
  <Typography
    variant="h5"
    component="p"
    color="error"
    align="center"
    sx={{ p: 3, border: 1, borderRadius: 1 }}
  >
    {children}
  </Typography>
)
