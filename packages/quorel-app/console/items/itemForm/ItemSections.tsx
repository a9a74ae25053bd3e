/*
 * Builds the body of the item form from a table of sections. ItemSections asks each entry's `when`
 * whether it applies to the item type, the tenant's modules and the mode, and renders those that
 * pass in table order. The mode isn't handed in: a `stored` item means editing, its absence means
 * creating. Type and stored item also go into ItemFormContext, from which fields deeper down read
 * them, while the values themselves live in the react-hook-form context that has to surround this
 * component.
 */
import Stack from '@mui/material/Stack'
import type { ComponentType } from 'react'
import type { ItemType } from '#/api/enumerations/items'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import type { TenantModules } from '#/shell/config/tenantConfig'
import { ItemFormTextField, ItemFormToggleField } from './itemFields'
import { type ItemField, ItemFormContext, useItemForm } from './itemFormContext'
import type { StoredItem } from './itemFormValues'
import {
  hasMainFile,
  hasSound,
  ItemAudioUploadField,
  ItemGalleryImagesField,
  ItemResourceUploadField,
  ItemThumbnailFields,
  MagazinePageDirectionField,
  WallpaperPrintFields,
} from './mediaSections'
import { SkuUnitsField } from './SkuUnitsField'
import { IssuedNumberField, ItemPriceFields, LimitField } from './salesSections'
import {
  AssignedNumberFields,
  MerchReceptionEndField,
  PersonalInformationRequirementField,
  ResalePeriodFields,
  ThroughTicketFields,
  TicketDistributionFields,
  TicketExpirationField,
} from './ticketSections'

/**
 * Decides from these three arguments alone, never from what has been typed, so a section can't
 * come or go while the artist fills in the form.
 */
type When = (type: ItemType, modules: TenantModules, mode: 'create' | 'edit') => boolean

const always: When = () => true
/**
 * Curried so that the table stays readable: `only('ticket')` gives a test that ignores modules and
 * mode and holds for tickets alone.
 */
const only =
  (wanted: ItemType): When =>
  (type) =>
    type === wanted

const LongText = ({ name }: { name: ItemField }) => <ItemFormTextField name={name} multiline rows={5} />

/** A switch that changes nothing else, with the keys of its texts. */
function Toggle({ name, title, description }: { name: ItemField; title: string; description?: string }) {
  const { t } = useItemForm()
  // Without a description the `&&` passes undefined on, so no lookup is made for a missing key.
  return <ItemFormToggleField name={name} title={t(title)} description={description && t(description)} />
}

/**
 * The order here is the order on screen. The small inline components are made once, with the
 * module; made during a render, they would be new component types each time, and React would
 * remount their fields and drop the focus.
 */
const sections: { key: string; when: When; Section: ComponentType }[] = [
  { key: 'mainFile', when: hasMainFile, Section: ItemResourceUploadField },
  { key: 'pageDirection', when: only('magazine'), Section: MagazinePageDirectionField },
  {
    key: 'download',
    // Offered for a wallpaper on creation only; the edit form has no such switch.
    when: (type, _, mode) => type === 'wallpaper' && mode === 'create',
    Section: () => <Toggle name="isDownloadable" title="isDownloadable" description="isDownloadableDesc" />,
  },
  { key: 'print', when: (type, { eprint }) => type === 'wallpaper' && eprint, Section: WallpaperPrintFields },
  { key: 'sound', when: hasSound, Section: ItemAudioUploadField },
  { key: 'thumbnails', when: always, Section: ItemThumbnailFields },
  { key: 'gallery', when: always, Section: ItemGalleryImagesField },
  { key: 'title', when: always, Section: () => <ItemFormTextField name="title" /> },
  { key: 'price', when: (_, { store, preSale }) => store || preSale, Section: ItemPriceFields },
  { key: 'description', when: (type) => type !== 'ticket', Section: () => <LongText name="description" /> },
  { key: 'content', when: only('ticket'), Section: () => <LongText name="metadata.ticket.description" /> },
  { key: 'note', when: only('ticket'), Section: () => <LongText name="metadata.ticket.note" /> },
  { key: 'throughTicket', when: only('ticket'), Section: ThroughTicketFields },
  { key: 'expiration', when: only('ticket'), Section: TicketExpirationField },
  { key: 'deadline', when: only('merch'), Section: MerchReceptionEndField },
  { key: 'personalInformation', when: only('ticket'), Section: PersonalInformationRequirementField },
  { key: 'stock', when: always, Section: IssuedNumberField },
  { key: 'units', when: always, Section: SkuUnitsField },
  { key: 'limitByUser', when: always, Section: () => <LimitField name="purchaseLimitByUser" /> },
  {
    key: 'limitPerOrder',
    // Needs both modules: with the cart but no pickup, or the reverse, the limit per order isn't
    // offered.
    when: (_, { cart, pickup }) => cart && pickup,
    Section: () => <LimitField name="purchaseLimitPerOrder" />,
  },
  { key: 'referenceNumbers', when: only('ticket'), Section: AssignedNumberFields },
  { key: 'distribution', when: only('ticket'), Section: TicketDistributionFields },
  {
    key: 'membersOnly',
    when: (_, { membership }) => membership,
    Section: () => <Toggle name="isPremium" title="membersOnly" />,
  },
  {
    key: 'hideSales',
    when: always,
    Section: () => (
      <Toggle name="hideSalesNumber" title="hideSalesNumberLabel" description="hideSalesNumberDesc" />
    ),
  },
  {
    key: 'resale',
    // On editing, a ticket shows its resale period even where the tenant's resale module is off;
    // on creating, the module decides.
    when: (type, { resale }, mode) => type === 'ticket' && (resale || mode === 'edit'),
    Section: ResalePeriodFields,
  },
]

/** The fields of both item forms, inside a `ConsoleForm`. */
export const ItemSections = ({ type, stored }: { type: ItemType; stored?: StoredItem }) => (
  <ItemFormContext value={{ type, stored }}>
    {/* Set apart, the other sections aren't painted again at every key. */}
    <Stack sx={{ gap: 8, '& > *': { contain: 'layout style' } }}>
      {sections
        .filter(({ when }) => when(type, runtimeConfig.modules, stored ? 'edit' : 'create'))
        .map(({ key, Section }) => (
          <Section key={key} />
        ))}
    </Stack>
  </ItemFormContext>
)
