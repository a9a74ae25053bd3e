import Card from '@mui/material/Card'
import CardActionArea from '@mui/material/CardActionArea'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Icons, Select, TextLink } from 'quorel-ui'
import { type ComponentProps, type ReactNode, useState } from 'react'
import { Money } from '#/components/billing/Money'
import { fadeIn } from '#/components/layout/FadingIn'
import { StepButtons } from '#/components/layout/StepButtons'
import { BottomSheetModal } from '#/components/overlays/BottomSheetModal'
import { ModalHeader } from '#/components/overlays/ModalHeader'
import { storeItemPrice } from '#/components/store/storeItem'
import { TicketName } from '../TicketName'
import {
  boundOf,
  type Choice,
  type Chosen,
  priceOf,
  type Ticket,
  toChoice,
  type Unit,
  unitsOf,
} from '../tickets'
import { ticketCard } from './TicketSlot'
import { useFormTexts } from './useApplicationForm'

/** What a kind of sale says about a ticket's or a type's card. */
export interface Mark {
  disabled: boolean
  note?: ReactNode
  link?: { href: string; label: string }
}

interface TicketPickerProps<Item extends Ticket> {
  open: boolean
  onClose: () => void
  tickets: readonly Item[]
  /** The sale's `purchasableCount`. */
  limit?: number | null
  /** Disables every card, whatever its mark. */
  isBeforeReception: boolean
  markOf: (ticket: Item, unit?: Unit) => Mark
  quantityTitle?: string
  onPickTicket?: (ticket: Item) => void
  onSubmit: (choice: Choice) => void
}

/** Ticket, type and number in a sheet, which starts anew whenever it opens. */
export const TicketPicker = <Item extends Ticket>(props: TicketPickerProps<Item>) => (
  <BottomSheetModal open={props.open} onClose={props.onClose} breakpoints={[0, 0.85]}>
    <Steps {...props} />
  </BottomSheetModal>
)

function Steps<Item extends Ticket>({
  onClose,
  tickets,
  limit,
  isBeforeReception,
  markOf,
  quantityTitle,
  onPickTicket,
  onSubmit,
}: TicketPickerProps<Item>) {
  const { t } = useFormTexts()
  const [picked, pick] = useState<{ itemId?: string; skuId?: string }>({})
  const ticket = tickets.find(({ id }) => id === picked.itemId)
  const title = t('selectTicketTitle')

  function mark(item: Item, type?: Unit) {
    const own = markOf(item, type)
    return { ...own, disabled: own.disabled || isBeforeReception }
  }

  if (!ticket)
    return (
      <Step key="ticket" title={title} onClose={onClose}>
        {isBeforeReception && <Note>{t('beforeReceiptionNote')}</Note>}
        {tickets.map((item) => {
          const marked = mark(item)
          const onClick = () => {
            onPickTicket?.(item)
            pick({ itemId: item.id })
          }
          return (
            <OptionCard key={item.id} {...marked} onClick={onClick}>
              <TicketName ticket={item} faded={isBeforeReception || (marked.disabled && !marked.link)} />
              <Typography variant="body2" color="inherit">
                ¥{storeItemPrice(item) ?? 0}
              </Typography>
            </OptionCard>
          )
        })}
      </Step>
    )

  const units = unitsOf(ticket)
  const unit = units.find(({ id }) => id === picked.skuId)
  if (units.length && !unit)
    return (
      <Step key="type" title={title} onClose={onClose} onBack={() => pick({})}>
        <Performance ticket={ticket} next={t('typeSelection')} />
        {units.map((type) => (
          <OptionCard
            key={type.id}
            {...mark(ticket, type)}
            onClick={() => pick({ ...picked, skuId: type.id })}
          >
            <Typography variant="subtitle1" component="div" color="inherit">
              {type.unitName}
            </Typography>
          </OptionCard>
        ))}
      </Step>
    )

  return (
    <Step
      key="quantity"
      back
      title={quantityTitle ?? t('selectNumberSheets')}
      onClose={() => pick(unit ? { itemId: ticket.id } : {})}
    >
      <Performance ticket={ticket} unit={unit} next={t('selectNumberSheets')} />
      <Quantity
        price={priceOf({ ticket, unit }).price}
        bound={boundOf({ ticket, unit }, limit)}
        onSubmit={(count) => {
          onSubmit(toChoice({ ticket, unit, count }))
          onClose()
        }}
      />
    </Step>
  )
}

// The pressed card goes with its step: the keyboard goes on from the top of the next.
const takeFocus = (step: HTMLElement | null) => step?.focus({ preventScroll: true })

const Step = ({ children, ...header }: ComponentProps<typeof ModalHeader> & { children: ReactNode }) => (
  <Stack
    ref={takeFocus}
    tabIndex={-1}
    sx={{ height: 1, animation: `${fadeIn} 225ms`, '&&': { outline: 'none' } }}
  >
    <ModalHeader {...header} />
    <Stack sx={{ gap: 3, p: 5, pb: 9, overflowY: 'auto', '& > *': { flexShrink: 0 } }}>{children}</Stack>
  </Stack>
)

const Heading = ({ children }: { children: ReactNode }) => (
  <Typography variant="h4" component="h3">
    {children}
  </Typography>
)

const Note = ({ children }: { children: ReactNode }) => (
  <Typography variant="body2" color="textSecondary">
    {children}
  </Typography>
)

/** What is picked so far, and the heading of what comes `next`. */
function Performance({ next, ...picked }: Omit<Chosen, 'count'> & { next: string }) {
  const { t } = useFormTexts()
  return (
    <>
      <Stack sx={{ gap: 3, mb: 4 }}>
        <Heading>{t('performanceInformation')}</Heading>
        <TicketName {...picked} />
      </Stack>
      <Heading>{next}</Heading>
    </>
  )
}

function OptionCard({
  disabled,
  note,
  link,
  onClick,
  children,
}: Mark & { onClick: () => void; children: ReactNode }) {
  const color = disabled ? 'text.disabled' : 'text.primary'
  return (
    <Card elevation={0} sx={{ ...ticketCard, ...(disabled && { bgcolor: 'grey.50' }) }}>
      <CardActionArea disabled={disabled} onClick={onClick} sx={{ display: 'flex', gap: 3, p: 4, color }}>
        <Stack sx={{ flex: 1, gap: 1, minWidth: 0 }}>{children}</Stack>
        {note}
      </CardActionArea>
      {link && (
        <TextLink
          href={link.href}
          variant="subtitle1"
          color="primary"
          sx={{ display: 'flex', alignItems: 'center', justifyContent: 'flex-end', px: 4, py: 3, mt: -3 }}
        >
          {link.label}
          <Icons.Next fontSize="small" sx={{ color: 'inherit' }} />
        </TextLink>
      )}
    </Card>
  )
}

function Quantity({
  price,
  bound,
  onSubmit,
}: {
  price: number
  bound: number
  onSubmit: (count: number) => void
}) {
  const { t } = useFormTexts()
  const [count, setCount] = useState(1)
  return (
    <>
      <Note>{t('selectQuantityNote', { max: bound })}</Note>
      <Stack direction="row" sx={{ alignItems: 'center', gap: 2, mb: 6 }}>
        <Money amount={price} unit="yen" size="large" sx={{ flex: 1 }} />
        <Select
          aria-label={t('selectNumberSheets')}
          listItems={Array.from({ length: bound }, (_, index) => ({ value: index + 1, label: index + 1 }))}
          value={bound ? count : null}
          onChange={setCount}
          formControlProps={{ sx: { width: 88, minHeight: 0, '&, & .MuiInputBase-root': { minWidth: 0 } } }}
        />
        <Typography variant="body2">{t('sheet')}</Typography>
      </Stack>
      <StepButtons
        main={{ children: t('addNext'), disabled: count > bound, onClick: () => onSubmit(count) }}
      />
    </>
  )
}
