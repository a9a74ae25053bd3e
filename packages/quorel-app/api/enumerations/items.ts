import type * as Schema from '#/schema/types.generated'
import type { Members } from './members'

export type ItemType = Schema.ItemType
export const ItemType = {
  Ticket: 'ticket',
  Audio: 'audio',
  Video: 'video',
  Image: 'image',
  Magazine: 'magazine',
  Avatar: 'avatar',
  Wallpaper: 'wallpaper',
  Merch: 'merch',
} as const satisfies Members<ItemType>

export type ItemThumbnailType = Schema.ItemThumbnailType
export const ItemThumbnailType = {
  Square: 'square',
  Rectangle: 'rectangle',
  SquareTemplate: 'square_template',
  RectangleTemplate: 'rectangle_template',
  Passthrough: 'passthrough',
} as const satisfies Members<ItemThumbnailType>

export type ItemPaymentType = Schema.ItemPaymentType
export const ItemPaymentType = {
  PrepaidPoint: 'prepaid_point',
  Cash: 'cash',
} as const satisfies Members<ItemPaymentType>

export type SalesStatus = Schema.SalesStatus
export const SalesStatus = {
  Active: 'active',
  Stopped: 'stopped',
} as const satisfies Members<SalesStatus>

export type ItemStatus = Schema.ItemStatus
export const ItemStatus = {
  Private: 'private',
  Sale: 'sale',
  Pause: 'pause',
} as const satisfies Members<ItemStatus>

export type PersonalInformationRequirement = Schema.PersonalInformationRequirement
export const PersonalInformationRequirement = {
  FullName: 'full_name',
  PhoneNumber: 'phone_number',
  Address: 'address',
  Gender: 'gender',
  Birthday: 'birthday',
} as const satisfies Members<PersonalInformationRequirement>

export type MagazineDirection = Schema.MagazineDirection
export const MagazineDirection = {
  Left: 'left',
  Right: 'right',
  Vertical: 'vertical',
} as const satisfies Members<MagazineDirection>

export type MagazinePageType = Schema.MagazinePageType
export const MagazinePageType = {
  Pdf: 'pdf',
  Image: 'image',
} as const satisfies Members<MagazinePageType>

export type WallpaperPrintType = Schema.WallpaperPrintType
export const WallpaperPrintType = {
  PhotoL: 'photo_l',
  Photo_2l: 'photo_2l',
  PhotoSquare: 'photo_square',
  SealL: 'seal_l',
  Seal_2l: 'seal_2l',
  SealSquare: 'seal_square',
  Postcard: 'postcard',
  GlossyPaperA4: 'glossy_paper_a4',
} as const satisfies Members<WallpaperPrintType>

export type TicketExpirationTerm = Schema.TicketExpirationTerm
export const TicketExpirationTerm = {
  Halfyear: 'halfyear',
  Oneyear: 'oneyear',
} as const satisfies Members<TicketExpirationTerm>

export type TicketNumberType = Schema.TicketNumberType
export const TicketNumberType = {
  Admission: 'admission',
  Seat: 'seat',
} as const satisfies Members<TicketNumberType>
