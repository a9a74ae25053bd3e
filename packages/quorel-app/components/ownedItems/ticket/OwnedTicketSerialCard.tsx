import Box from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Icons, TextLink } from 'quorel-ui'
import { useState } from 'react'
import type { HeldItem } from '#/components/items/itemRecords'
import { TicketHolder } from '#/components/tickets/TicketHolder'
import { TicketNumberLabel } from '#/components/tickets/TicketNumberLabel'
import {
  dayNamesOf,
  getTicketDisplayNumber,
  isAwaitingSeatAssignment,
  recordOfUse,
  type SerialRow,
  serialRowOf,
  statusOf,
  type TicketEntry,
  type TicketSerial,
} from '#/components/tickets/ticketRules'
import { useTranslator } from '#/i18n/useTranslator'
import { generateQueryPath, routes } from '#/shell/navigation/routes'
import { AwaitingSeatNote, ThroughTicketDaySwitch } from './ThroughTicketDaySwitch'

interface Props {
  userId?: string
  item?: HeldItem | null
  serials: readonly TicketEntry[]
}

export function OwnedTicketSerialCard({ userId, item, serials }: Props) {
  const { t } = useTranslator('ownedItemDetail')
  const [index, setIndex] = useState(0)
  const dayNames = dayNamesOf(item)
  const day = dayNames.length ? index : undefined
  const assignedNumberType = item?.metadata?.ticket?.assignedNumberType
  const isAwaitingSeat = isAwaitingSeatAssignment(assignedNumberType, serials, index)
  // On a later day the card stays, or the way back would go with it.
  if (!serials.length || (isAwaitingSeat && index === 0)) return null

  return (
    <Box sx={{ width: 1, px: 4, py: 3, borderRadius: 3, bgcolor: 'grey.50' }}>
      <ThroughTicketDaySwitch dayNames={dayNames} index={index} onChange={setIndex}>
        {isAwaitingSeat ? (
          <AwaitingSeatNote />
        ) : (
          <>
            <Stack direction="row" sx={{ justifyContent: 'space-between' }}>
              <TicketNumberLabel
                assignedNumberType={assignedNumberType}
                serial={serials[0]?.serial}
                typographyProps={{ color: 'textSecondary' }}
              />
              {item?.isTicketDistributionEnabled && (
                <Typography variant="caption" color="textSecondary">
                  {t('distribute')}
                </Typography>
              )}
            </Stack>
            <TicketSerialStatusList {...{ userId, item, serials, day }} />
          </>
        )}
      </ThroughTicketDaySwitch>
    </Box>
  )
}

function TicketSerialStatusList({ userId, item, serials, day }: Props & { day?: number }) {
  const { t } = useTranslator('ownedItemDetail')
  const isDistributionOn = !!item?.isTicketDistributionEnabled
  return (
    <Box component="ul" sx={{ m: 0, p: 0 }}>
      {serials.map((entry) => {
        const isUsed = !!recordOfUse(statusOf(entry), day)?.isUsed
        const { state, opens } = serialRowOf(entry.serial, { userId, isUsed, isDistributionOn })
        const number = getTicketDisplayNumber(entry.serial, day)
        const ids = { itemId: item?.id ?? '', serialId: entry.serialId ?? '' }
        return (
          <Stack
            key={ids.serialId}
            component="li"
            direction="row"
            sx={{ gap: 1, minHeight: 40, alignItems: 'center' }}
          >
            {isUsed && <Icons.Check titleAccess={t('alreadyUsed')} color="primary" sx={{ fontSize: 16 }} />}
            <Typography variant="h5" component="span" sx={{ flexShrink: 0, mr: 'auto', pr: 2 }}>
              {opens ? (
                <TextLink
                  href={generateQueryPath(routes[opens], ids, { throughTicketIndex: day?.toString() })}
                  color="primary"
                  underline="always"
                  sx={{ display: 'block', py: 2 }}
                >
                  {number}
                </TextLink>
              ) : (
                number
              )}
            </Typography>
            <DistributionState state={state} serial={entry.serial} />
          </Stack>
        )
      })}
    </Box>
  )
}

function DistributionState({ state, serial }: { state: SerialRow['state']; serial?: TicketSerial | null }) {
  const { t } = useTranslator('ownedItemDetail')
  if (!state) return null
  if (state === 'handedOn' || state === 'received') {
    const user = state === 'handedOn' ? serial?.ticketDistributionLink?.user : serial?.owner
    const text = state === 'handedOn' ? 'distributedToUser' : 'receivedFromUser'
    return <TicketHolder user={user}>{t(text, { name: user?.displayName ?? '' })}</TicketHolder>
  }
  const isExpired = state === 'linkExpired'
  return (
    <>
      {isExpired && <Icons.Info color="error" sx={{ fontSize: 16 }} />}
      <Typography variant="overline" color={isExpired ? 'error' : 'textSecondary'}>
        {t(isExpired ? 'distributionURLExpired' : 'distribution')}
      </Typography>
    </>
  )
}
