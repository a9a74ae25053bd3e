import Box from '@mui/material/Box'
import { Button, Icons } from 'quorel-ui'
import { ErrorMessage } from 'quorel-ui/fields/FieldMessage.tsx'
import { useState } from 'react'
import { useValueField } from '#/components/forms/useFormField'
import { useIsToCome } from '#/console/shared/useIsToCome'
import { DateFormatter } from '#/i18n/formats'
import { useTranslator } from '#/i18n/useTranslator'
import { PostScheduleModal } from './PostScheduleModal'

/** Says when the post goes out, and opens the page that changes it. */
export function PostScheduleButton({ removable }: { removable?: boolean }) {
  const { t } = useTranslator('consolePostCreate')
  const { field, error } = useValueField('publishedAt')
  const [open, setOpen] = useState(false)
  const date: Date | null = field.value
  const isLater = useIsToCome(date)
  const shown = date && DateFormatter.formatDate(date, 'LL HH:mm')
  return (
    <Box sx={{ mb: 6 }}>
      <Button
        variant="text"
        startIcon={<Icons.Calendar sx={{ color: 'inherit' }} />}
        onClick={() => setOpen(true)}
        sx={{ width: 'auto', height: 'auto', minHeight: 40, px: 1, textAlign: 'start', fontSize: 13 }}
      >
        {shown ? t(isLater ? 'postPostedOn' : 'postPostedNow', { date: shown }) : t('postDateTime')}
      </Button>
      <ErrorMessage error={error} />
      <PostScheduleModal
        open={open}
        onClose={() => setOpen(false)}
        defaultValue={date}
        onSubmit={field.onChange}
        onDelete={removable ? () => field.onChange(null) : undefined}
      />
    </Box>
  )
}
