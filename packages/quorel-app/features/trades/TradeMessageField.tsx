import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { TextInputField } from '#/components/forms/fields'

type Props = { name: string; title: string; hint: string }

/** The message that goes with a request or with its answer. */
export const TradeMessageField = ({ name, title, hint }: Props) => (
  <>
    <Stack direction="row" sx={{ alignItems: 'baseline', gap: 1 }}>
      <Typography variant="h5" component="h2">
        {title}
      </Typography>
      <Typography variant="caption" color="textSecondary">
        {hint}
      </Typography>
    </Stack>
    <TextInputField
      name={name}
      variant="standard"
      multiline
      minRows={1}
      maxRows={5}
      helperText={null}
      slotProps={{ input: { disableUnderline: true }, htmlInput: { 'aria-label': title } }}
      sx={{ mb: 2, '& textarea:not([aria-hidden])': { minHeight: 100 } }}
    />
  </>
)
