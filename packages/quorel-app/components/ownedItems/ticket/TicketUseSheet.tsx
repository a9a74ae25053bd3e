import Box from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { DialogButton, IconButton, Icons, InformationModal } from 'quorel-ui'
import { useRef, useState } from 'react'
import { safeAreaInsets, styleMixins } from '#/components/layout/styleMixins'
import { BottomSheetModal } from '#/components/overlays/BottomSheetModal'
import { ownGestures } from '#/components/overlays/sheetMotion'
import { SerialSelectList } from '#/components/tickets/SerialSelectList'
import { SlideToConfirmButton } from '#/components/tickets/SlideToConfirmButton'
import { numberKindOf } from '#/components/tickets/ticketRules'
import { useTranslator } from '#/i18n/useTranslator'
import { AwaitingSeatNote, ThroughTicketDaySwitch } from './ThroughTicketDaySwitch'
import { TicketFacts, type TicketFactsProps, TicketSection } from './TicketFacts'
import { type TicketSelection, useTicketSelection } from './useTicketSelection'

interface Props extends TicketFactsProps {
  open: boolean
  onClose: () => void
  /** Shows the outcome itself; false when nothing was sent. */
  onUseTicket: (serialIds: string[], dayName?: string) => Promise<unknown>
}

const breakpoints = [0, 0.95]

/** What the fan holds out at the door: upside down, so that the staff opposite can read it. */
export function TicketUseSheet({ open, onClose, onUseTicket, ...ticket }: Props) {
  const { t } = useTranslator('ownedItemDetail')
  const [isTurned, setTurned] = useState(true)
  const [isBusy, setBusy] = useState(false)

  async function use(serialIds: string[], dayName?: string) {
    setBusy(true)
    return onUseTicket(serialIds, dayName).finally(() => setBusy(false))
  }

  return (
    <BottomSheetModal open={open} onClose={onClose} breakpoints={breakpoints} canDismiss={!isBusy}>
      <Stack sx={{ height: 1 }}>
        <Stack
          data-uncovered
          direction="row"
          sx={{ minHeight: 64, px: 3, alignItems: 'center', justifyContent: 'space-between' }}
        >
          <IconButton.ScreenRotate
            aria-label={t('turnScreen')}
            aria-pressed={isTurned}
            onClick={() => setTurned(!isTurned)}
          />
          <Typography variant="h5" component="h2">
            {t('ticketInfo')}
          </Typography>
          <IconButton.Close aria-label={t('close')} onClick={onClose} />
        </Stack>
        <SheetContent {...ticket} isTurned={isTurned} isBusy={isBusy} onUseTicket={use} />
      </Stack>
    </BottomSheetModal>
  )
}

type ContentProps = Omit<Props, 'open' | 'onClose'> & { isTurned: boolean; isBusy: boolean }

/** Lives for one opening, and so do its day and its selection. */
function SheetContent({ isTurned, isBusy, onUseTicket, ...ticket }: ContentProps) {
  const { t } = useTranslator('ownedItemDetail')
  const selection = useTicketSelection(ticket.item, ticket.serials)
  const { selected, summary, isAwaitingSeat } = selection
  // The question is about what was selected at the slide, whatever the service says meanwhile.
  const [asked, setAsked] = useState<string[]>()
  const hasRemaining = !isAwaitingSeat && summary.unusedCount > 0
  const lastUse = selected.length ? undefined : summary.formattedUsedAt

  async function use() {
    const isSent = asked && (await onUseTicket(asked, selection.dayName)) !== false
    setAsked(undefined)
    if (isSent) selection.clear()
  }

  return (
    <>
      <Box sx={{ flex: 1, minHeight: 0, overflow: 'clip' }}>
        <Stack
          {...ownGestures}
          data-turned={isTurned}
          sx={{
            height: 1,
            gap: 4,
            px: 5,
            py: 4,
            overflowY: 'auto',
            overscrollBehavior: 'contain',
            transform: isTurned ? 'rotate(180deg)' : 'none',
            transition: 'transform 0.6s',
            ...styleMixins.hideScrollbar,
          }}
        >
          <TicketFacts {...ticket} />
          <TicketNumbers {...ticket} selection={selection} />
          {hasRemaining && !lastUse && (
            <Typography variant="subtitle1" component="p" align="center">
              {`${selected.length}/${summary.unusedCount}${t('selecting')}`}
            </Typography>
          )}
          <SlideToConfirmButton
            size="large"
            fullWidth
            reverse={isTurned}
            textOn={t('personCharge')}
            textOff={asked ? '' : t('alreadyUsed')}
            disabled={summary.disabled || !selected.length}
            loading={isBusy}
            succeed={summary.succeed || isBusy}
            openConfirm={!!asked}
            onClick={() => setAsked(selected)}
          />
          {lastUse && (
            <Stack direction="row" sx={{ gap: 2, alignItems: 'center', justifyContent: 'center' }}>
              <Icons.Success color="primary" />
              <Typography variant="subtitle1" component="p">
                {t('dateOfUse')} {lastUse}
              </Typography>
            </Stack>
          )}
        </Stack>
      </Box>
      <Box sx={{ pb: safeAreaInsets.safeAreaBottom }}>
        {hasRemaining && (
          <Typography
            variant="caption"
            component="p"
            sx={{ mx: 5, my: 3, p: 3, borderRadius: 2, bgcolor: 'grey.50' }}
          >
            {t('personChargeNote')}
          </Typography>
        )}
      </Box>
      {asked && <UseQuestion {...{ isTurned, isBusy }} onAgree={use} onClose={() => setAsked(undefined)} />}
    </>
  )
}

const numberHeadings = {
  seat: 'seatNumberUse',
  assigned: 'assignedlNumberUse',
  serial: 'serialNumberUse',
} as const

function TicketNumbers({ item, serials, selection }: TicketFactsProps & { selection: TicketSelection }) {
  const { t } = useTranslator('ownedItemDetail')
  const { dayNames, day, selected, isAwaitingSeat } = selection
  const kind = numberKindOf(item?.metadata?.ticket?.assignedNumberType, serials[0]?.serial)
  return (
    <TicketSection heading={t(numberHeadings[kind])}>
      <ThroughTicketDaySwitch
        // On a later day the switch stays, or the way back would go with it.
        dayNames={isAwaitingSeat && !day ? [] : dayNames}
        index={day ?? 0}
        onChange={selection.showDay}
        disabled={selected.length > 0}
      >
        {isAwaitingSeat ? (
          <AwaitingSeatNote />
        ) : (
          <SerialSelectList
            serials={serials}
            throughTicketIndex={day}
            selectedSerials={selected}
            onSelectSerial={selection.toggle}
          />
        )}
      </ThroughTicketDaySwitch>
    </TicketSection>
  )
}

interface QuestionProps {
  isTurned: boolean
  isBusy: boolean
  onAgree: () => unknown
  onClose: () => void
}

function UseQuestion({ isTurned, isBusy, onAgree, onClose }: QuestionProps) {
  const { t } = useTranslator('ownedItemDetail')
  // The second of two quick taps comes before the button is drawn busy.
  const hasAgreed = useRef(false)

  function agree() {
    if (hasAgreed.current) return
    hasAgreed.current = true
    onAgree()
  }

  return (
    <InformationModal
      open
      onClose={() => isBusy || onClose()}
      title={t('confirmChargeTitle')}
      content={t('confirmChargeDesc')}
      buttons={
        <DialogButton loading={isBusy} onClick={agree}>
          {t('ok')}
        </DialogButton>
      }
      cancelText={isBusy ? undefined : t('close')}
      innerSx={isTurned ? { transform: 'translate(-50%, -50%) rotate(180deg)' } : undefined}
    />
  )
}
