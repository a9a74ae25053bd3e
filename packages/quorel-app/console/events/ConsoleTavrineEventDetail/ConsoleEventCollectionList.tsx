import Box from '@mui/material/Box'
import Divider from '@mui/material/Divider'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button, TextLink } from 'quorel-ui'
import { ItemType } from '#/api/enumerations/items'
import type { ConsoleEventDetailCollectionBoxFragment as EventCollection } from '#/api/fragments/events.generated'
import { InfiniteList } from '#/components/lists/InfiniteList'
import { RowPicture } from '#/components/media/RowPicture'
import { ConsoleCard } from '#/console/shared/ConsoleCard'
import { RichText } from '#/i18n/RichText'
import { useTranslator } from '#/i18n/useTranslator'
import { itemsOf } from '#/shell/data/connection'
import { generatePath, routes } from '#/shell/navigation/routes'
import { CollectionFacts, collectionPicture } from './collectionParts'
import { pickupSpan } from './pickupSpan'

interface RowProps {
  eventId: string
  onRemove: (collectionId: string) => unknown
}

const links = {
  itemLinkTag: <TextLink href={routes.ConsoleItems} color="primary" />,
  collectionLinkTag: <TextLink href={routes.ConsoleCollections} color="primary" />,
}

export function ConsoleEventCollectionList({
  collections,
  ...row
}: RowProps & { collections: EventCollection[] }) {
  const { t } = useTranslator('consoleEventDetail')
  return (
    <Box sx={{ p: 5 }}>
      <Typography variant="h5" component="h3">
        {t('registrationCollection')}
      </Typography>
      <Typography
        variant="caption"
        component="p"
        color="textSecondary"
        sx={{ mt: 2, mb: 5, whiteSpace: 'pre-line' }}
      >
        <RichText text={t('registrationCollectionNote')} components={links} />
      </Typography>
      <InfiniteList
        nodes={collections.map((entry) => (
          <ConsoleEventCollectionRow key={entry.collectionId} entry={entry} {...row} />
        ))}
        componentProps={{ divider: <Divider /> }}
        emptyMessage={t('collectionItemEmptyMessage')}
      />
    </Box>
  )
}

const counterPages = [
  ['receiptManagement', routes.ConsoleTicketReceives],
  ['quantityManagement', routes.ConsoleQuantityManagements],
] as const

function ConsoleEventCollectionRow({
  entry: { collection, pickupTime },
  eventId,
  onRemove,
}: RowProps & { entry: EventCollection }) {
  const { t } = useTranslator('consoleEventDetail')
  if (!collection) return null
  const ids = { eventId, collectionId: collection.id }
  const hasTickets = itemsOf(collection.collectionItems).some(({ item }) => item?.type === ItemType.Ticket)
  const span = pickupSpan(pickupTime?.map(({ options }) => options?.time) ?? [])
  const menu = [
    {
      label: t('editDeliveryTime'),
      href: generatePath(routes.ConsoleEventCollectionReceiveTimeEdit, ids),
      hidden: !hasTickets,
    },
    { label: t('removeCollection'), onClick: () => onRemove(collection.id) },
  ]
  const href = generatePath(routes.ConsoleCollectionDetail, { collectionId: collection.id })
  return (
    <>
      <ConsoleCard link={{ href, label: collection.title }} menu={menu} sx={{ p: 0, bgcolor: 'transparent' }}>
        <RowPicture src={collection.thumbnail?.uri} {...collectionPicture} />
        <CollectionFacts collection={collection}>
          {span && <div>{t('deliveryTime', { delivery: span })}</div>}
        </CollectionFacts>
      </ConsoleCard>
      {hasTickets && (
        <Stack direction="row" sx={{ gap: 3, mt: 3 }}>
          {counterPages.map(([text, route]) => (
            <Button key={text} variant="outlined" fullWidth href={generatePath(route, ids)} sx={{ px: 1 }}>
              {t(text)}
            </Button>
          ))}
        </Stack>
      )}
    </>
  )
}
