import Box from '@mui/material/Box'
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

/** The same for a sentence with its figures below, which read from the left. */
export const termsText = (...texts: string[]) => (
  <Box sx={{ textAlign: 'start', textWrap: 'wrap' }}>{questionText(...texts)}</Box>
)
