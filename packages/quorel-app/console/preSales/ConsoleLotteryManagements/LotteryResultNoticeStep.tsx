import Box from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button, DateTimePickerField, DialogButton, Icons } from 'quorel-ui'
import { useState } from 'react'
import { chipColors, Label } from '#/components/chips/Label'
import { CenteredDialog } from '#/components/overlays/CenteredDialog'
import type { Moment } from '#/console/shared/moments'
import { PastTimeNote } from '#/console/shared/PastTimeNote'
import { RichText } from '#/i18n/RichText'
import { useTranslator } from '#/i18n/useTranslator'
import { isToCome, useMoments } from '#/shell/data/clock'
import { useOneAtATime } from '#/shell/data/useOneAtATime'
import type { ConsoleLotteryManagementsQuery } from './ConsoleLotteryManagements.generated'
import { noticeState, startOfMinute } from './rules'

interface Props {
  lottery: NonNullable<NonNullable<ConsoleLotteryManagementsQuery['artistPreSale']>['lottery']>
  onRegisterWinDate: (moment: Moment) => Promise<unknown>
}

const tags = { linkTag: <Box component="span" sx={{ color: 'primary.main', fontWeight: 'bold' }} /> }

export function LotteryResultNoticeStep({ lottery, onRegisterWinDate }: Props) {
  const { t } = useTranslator('consoleLotteryManagements')
  const { resultNoticeStatus: status, resultNoticedAt, formattedResultNoticedAt: date } = lottery
  const time = resultNoticedAt ? startOfMinute(resultNoticedAt) : null
  useMoments([time])
  const state = noticeState(status, time ? !isToCome(time) : undefined)
  const isStep = state === 'stepOne' || state === 'stepTwo'
  const isDated = state === 'planned' || state === 'sent'
  return (
    <Stack
      direction="row"
      sx={{
        alignItems: 'center',
        gap: 2,
        minHeight: 60,
        boxSizing: 'border-box',
        p: 3,
        borderRadius: 2,
        bgcolor: 'grey.50',
      }}
    >
      {isStep && <Label sx={{ ...chipColors.primary, alignSelf: 'center' }}>{t(`${state}Key`)}</Label>}
      {isDated && status !== 'done' && <Icons.Calendar fontSize="small" />}
      <Typography variant="body2" color={state === 'error' ? 'error' : undefined} sx={{ flex: 1 }}>
        {isStep && t(`${state}Label`)}
        {isDated && (
          <RichText
            text={t(state === 'sent' ? 'wonDateLabel' : 'winDateLabel', { date })}
            components={tags}
          />
        )}
        {state === 'error' && t('otherErrorMessage')}
      </Typography>
      {status === 'ready' && <RegisterButton registered={time} onRegister={onRegisterWinDate} />}
    </Stack>
  )
}

function RegisterButton({
  registered,
  onRegister,
}: {
  registered: Moment
  onRegister: Props['onRegisterWinDate']
}) {
  const { t } = useTranslator('consoleLotteryManagements')
  const [open, setOpen] = useState(false)
  const [picked, setPicked] = useState<Moment>()
  const { run, busy } = useOneAtATime()
  const moment = picked === undefined ? registered : picked

  const register = () =>
    run(async () => {
      if (!open) return
      await onRegister(moment)
      setOpen(false)
    })

  return (
    <>
      <Button variant="text" size="small" onClick={() => setOpen(true)} sx={{ minWidth: 0, px: 2 }}>
        {t('register')}
      </Button>
      <CenteredDialog
        open={open}
        onClose={() => busy || setOpen(false)}
        title={t('bulkRegistrationTitle')}
        content={
          <Box sx={{ mt: 3, textAlign: 'left' }}>
            <DateTimePickerField
              title={t('winningDateLabel')}
              value={moment}
              onChange={(text) => setPicked(text || null)}
            />
            <Box sx={{ mt: -6, mb: 6 }}>
              <PastTimeNote time={moment ? new Date(moment) : null}>{t('dateIsPast')}</PastTimeNote>
            </Box>
          </Box>
        }
        buttons={
          <DialogButton
            loading={busy}
            disabled={!moment || Number.isNaN(+new Date(moment))}
            onClick={register}
          >
            {t('bulkRegister')}
          </DialogButton>
        }
        cancelText={t('close')}
      />
    </>
  )
}
