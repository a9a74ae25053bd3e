import { NftSalesType } from '#/api/enumerations/collections'
import { translateLabel } from '#/i18n/validation/fieldTexts'
import type { SchemaBuilder } from '#/i18n/validation/validate'
import type { CreateCollectionInput, UpdateCollectionInput } from '#/schema/types.generated'
import type { ConsoleCollectionEditQuery } from '../ConsoleCollectionEdit/ConsoleCollectionEdit.generated'

type StoredCollection = NonNullable<ConsoleCollectionEditQuery['collection']>

export interface CollectionValues {
  title: string
  description: string
  /** The path of an upload, or the address of the stored cover. */
  thumbnailPath: string
  isPublishOnStore: boolean
  hasNft: boolean
  nft: { salesType: NftSalesType; chains: { royalty: number; chainName: string }[] }
}

const defaultRoyalty = 10

export const defaultNftSetting: CollectionValues['nft'] = {
  salesType: NftSalesType.UserActivation,
  chains: [{ royalty: defaultRoyalty, chainName: 'polygon' }],
}

export const collectionCreateDefaults: CollectionValues = {
  title: '',
  description: '',
  thumbnailPath: '',
  isPublishOnStore: false,
  hasNft: false,
  nft: defaultNftSetting,
}

const collectionSchema =
  (highestRoyalty: number): SchemaBuilder =>
  (joi) => ({
    title: joi.string().max(100),
    description: joi.paragraphs().max(500),
    thumbnailPath: joi.string(),
    isPublishOnStore: joi.boolean().optional(),
    hasNft: joi.boolean().optional(),
    nft: joi.object({
      salesType: joi.string(),
      chains: joi.array().items(
        joi.object({
          chainName: joi.string().allow('').optional(),
          royalty: joi
            .number()
            .min(0)
            .max(highestRoyalty)
            .label(translateLabel('consoleCollectionCreate.nft.royalty')),
        }),
      ),
    }),
  })

export const consoleCollectionCreateSchema = collectionSchema(10)
export const consoleCollectionEditSchema = collectionSchema(20)

export function toCollectionValues({ nft, ...collection }: StoredCollection): CollectionValues {
  const chain = nft?.chains?.[0]
  return {
    title: collection.title ?? '',
    description: collection.description ?? '',
    thumbnailPath: collection.thumbnail?.uri ?? '',
    isPublishOnStore: !!collection.isPublishOnStore,
    hasNft: !!nft,
    nft: {
      salesType: nft?.salesType ?? defaultNftSetting.salesType,
      chains: [{ royalty: chain?.royalty ?? defaultRoyalty, chainName: chain?.chainName ?? '' }],
    },
  }
}

export const toCreateInput = (values: CollectionValues): CreateCollectionInput => ({
  title: values.title,
  description: values.description,
  nft: values.hasNft ? values.nft : null,
  thumbnailPath: values.thumbnailPath,
  isPublishOnStore: values.isPublishOnStore,
})

export const toUpdateInput = (
  id: string,
  { title, description, thumbnailPath, isPublishOnStore }: CollectionValues,
): UpdateCollectionInput => ({ id, title, description, thumbnailPath, isPublishOnStore })
