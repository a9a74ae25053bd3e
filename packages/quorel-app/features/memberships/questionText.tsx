import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'

/** The content of a confirmation, a paragraph a text. */
export const questionText = (...texts: string[]) => (
  <Stack sx={{ gap: 3 }}>
    {texts.map((text) => (
      <Typography key={text} variant="body2">
        {text}
      </Typography>
    ))}
  </Stack>
)
