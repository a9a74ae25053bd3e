import Box from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { MaterialArea, RadioButtons, Select, type UploadType } from 'quorel-ui'
import type { ComponentProps } from 'react'
import { useWatch } from 'react-hook-form'
import { type ItemType, WallpaperPrintType } from '#/api/enumerations/items'
import type { ResourceFragment } from '#/api/fragments/common.generated'
import { FileField, ThumbnailField } from '#/components/forms/uploadFields'
import { styleMixins } from '#/components/layout/styleMixins'
import type { UploadKind } from '#/components/uploads/uploadKinds'
import { ChoiceField, FoldedSection, FormSection } from '#/console/shared/formSections'
import { ItemFormToggleField } from './itemFields'
import { type ItemField, useItemForm, useItemValue } from './itemFormContext'
import { gallerySize, type ItemFormValues, type StoredItem } from './itemFormValues'
import { useImageUpload, useResourceUpload } from './useResourceUpload'

type StoredFile = Pick<ResourceFragment, 'uri'> | null | undefined

const toResourcePreview = (file: StoredFile) => (file ? { imageUrl: file.uri ?? '' } : null)

type ItemFileProps = ComponentProps<typeof FileField> & {
  name: ItemField
  stored: StoredFile
  /** An item can do without it, but an update can't take it away. */
  isOptional?: boolean
}

function ItemFileField({ stored, isOptional, ...props }: ItemFileProps) {
  const isKept = useItemValue(props.name) === undefined
  return (
    <Box sx={{ '& > div': { pb: 0 } }}>
      <FileField
        title=""
        error={false}
        resource={isKept ? toResourcePreview(stored) : null}
        staysStored={isOptional && !!stored}
        sx={{ pt: 0 }}
        {...props}
      />
    </Box>
  )
}

type FilePlace = { name: ItemField; of: (item: StoredItem) => StoredFile }

const resource: FilePlace = { name: 'resourceId', of: (item) => item.resource }

const mainFiles = {
  audio: { ...resource, look: 'audio' },
  video: { ...resource, look: 'video' },
  magazine: { ...resource, look: 'pdf' },
  image: { ...resource, look: 'image' },
  wallpaper: {
    name: 'wallpaperResources.wallpaperResourceId',
    of: (item) => item.wallpaperResources?.wallpaperResource,
    look: 'image',
  },
  avatar: {
    name: 'avatarResources.avatarResourceId',
    of: (item) => item.avatarResources?.avatarResource,
    look: 'image',
  },
} satisfies { [Type in ItemType & UploadKind]: FilePlace & { look: UploadType } }

const sounds = {
  wallpaper: {
    name: 'wallpaperResources.audioResourceId',
    of: (item) => item.wallpaperResources?.audioResource,
  },
  avatar: { name: 'avatarResources.voiceResourceId', of: (item) => item.avatarResources?.voiceResource },
} satisfies { [Type in ItemType]?: FilePlace }

export const hasMainFile = (type: ItemType) => type in mainFiles
export const hasSound = (type: ItemType) => type in sounds

export function ItemResourceUploadField() {
  const { t, stored, ...form } = useItemForm()
  const type = form.type as keyof typeof mainFiles
  const { name, of, look } = mainFiles[type]
  const upload = useResourceUpload(type)
  const [title, description] =
    type === 'image'
      ? [t('addImage'), t('squareThumbnailUploaderDescription')]
      : [t(`${type}UploaderTitle`), t(`${type}UploaderDescription`)]
  const file = stored && of(stored)
  return (
    <FormSection title={title} field={name}>
      {/* An update can't carry another avatar picture. */}
      {stored && type === 'avatar' ? (
        <MaterialArea type="image" resource={toResourcePreview(file)} sx={{ width: 250, height: 250 }} />
      ) : (
        <ItemFileField
          name={name}
          type={look}
          shape="square"
          description={description}
          upload={upload}
          stored={file}
        />
      )}
    </FormSection>
  )
}

export function ItemAudioUploadField() {
  const { t, type, stored } = useItemForm()
  const { name, of } = sounds[type as keyof typeof sounds]
  return (
    <FoldedSection title={t('contentAudioLabel')} note={t('optional')}>
      <ItemFileField
        name={name}
        type="audio"
        description={t('audioUploaderDescription')}
        upload={useResourceUpload('audio')}
        stored={stored && of(stored)}
        isOptional
      />
    </FoldedSection>
  )
}

export function useThumbnailShape() {
  return useItemValue('thumbnailType').startsWith('square') ? 'square' : 'rectangle'
}

function CardFace(props: Pick<ItemFileProps, 'name' | 'stored' | 'isOptional'>) {
  const { t } = useItemForm()
  const shape = useThumbnailShape()
  const description = t(`${shape}ThumbnailUploaderDescription`)
  return <ItemFileField {...props} {...{ shape, description }} type="image" upload={useImageUpload()} />
}

export function ItemThumbnailFields() {
  const { t, type, stored } = useItemForm()
  const shapes = (['rectangle', 'square'] as const).map((value) => ({ value, label: t(value) }))
  return (
    <Stack sx={{ gap: 6 }}>
      <FormSection title={t('thumbnailLabel')} field="thumbnail">
        {type !== 'avatar' && <ChoiceField name="thumbnailType" choices={shapes} fixed={!!stored} />}
        <CardFace name="thumbnail" stored={stored?.thumbnail?.front} />
      </FormSection>
      <FoldedSection title={t('thumbnailBackLabel')} note={t('optional')}>
        <CardFace name="thumbnailBack" stored={stored?.thumbnail?.back} isOptional />
      </FoldedSection>
    </Stack>
  )
}

const slotBadge = {
  position: 'absolute',
  left: 4,
  bottom: 4,
  px: 1,
  borderRadius: 1,
  lineHeight: 1.6,
  color: 'common.white',
  bgcolor: 'rgba(0, 0, 0, 0.55)',
  pointerEvents: 'none',
}

function ItemGalleryImageSlot({ index, readOnly }: { index: number; readOnly: boolean }) {
  const place = `${index + 1}/${gallerySize}`
  const { write } = useItemForm()
  const upload = useImageUpload()

  async function choose() {
    const uploaded = await upload.choose()
    // What stands there belongs to the picture before, and only fans would see it.
    if (uploaded) write(`images.${index}.caption`, undefined)
    return uploaded
  }

  return (
    <Box role="group" aria-label={place} sx={{ position: 'relative', flexShrink: 0 }}>
      <ThumbnailField
        name={`images.${index}.tmpPath`}
        shape="square"
        readOnly={readOnly}
        upload={{ ...upload, choose }}
      />
      <Typography variant="overline" sx={slotBadge}>
        {place}
      </Typography>
    </Box>
  )
}

export function ItemGalleryImagesField() {
  const { t } = useItemForm()
  const firstEmpty = useWatch<ItemFormValues, 'images', ItemFormValues, number>({
    name: 'images',
    compute: (images) => images.findIndex(({ tmpPath }) => !tmpPath),
  })
  const slots = Array.from({ length: gallerySize }, (_, index) => index)
  return (
    <FormSection title={t('imagesLabel')} hint={t('imagesDesc')}>
      <Stack direction="row" sx={{ gap: 2, overflowX: 'auto', ...styleMixins.hideScrollbar }}>
        {slots.map((index) => (
          <ItemGalleryImageSlot key={index} index={index} readOnly={index !== firstEmpty} />
        ))}
      </Stack>
    </FormSection>
  )
}

export function MagazinePageDirectionField() {
  const { t } = useItemForm()
  const name = 'metadata.magazine.pageDirection'
  const directions = (['left', 'right'] as const).map((value) => ({ value, label: t(value) }))
  return (
    <FormSection title={t('pageDirectionLabel')} field={name}>
      <ChoiceField name={name} choices={directions} />
    </FormSection>
  )
}

export function WallpaperPrintFields() {
  const { t, write } = useItemForm()
  const printType = useItemValue('metadata.wallpaper.printType')
  const printCount = useItemValue('metadata.wallpaper.printCount')
  return (
    <ItemFormToggleField
      name="metadata.wallpaper.isPrintEnabled"
      title={t('printWallpaperLabel')}
      description={t('printWallpaperDesc')}
      onToggled={(isOn) => {
        write('metadata.wallpaper.printCount', isOn ? 1 : null)
        write('metadata.wallpaper.printType', isOn ? WallpaperPrintType.PhotoL : null)
      }}
    >
      <FormSection title={t('printTypeLabel')}>
        <RadioButtons
          listItems={Object.values(WallpaperPrintType).map((value) => ({ value, label: t(value) }))}
          value={printType}
          onChange={(value) => write('metadata.wallpaper.printType', value)}
        />
      </FormSection>
      <FormSection title={t('printCountLabel')}>
        <Select
          aria-label={t('printCountLabel')}
          listItems={[{ value: 1, label: t('sheet', { number: 1 }) }]}
          value={printCount ?? 1}
          onChange={(value) => write('metadata.wallpaper.printCount', value)}
        />
      </FormSection>
    </ItemFormToggleField>
  )
}
