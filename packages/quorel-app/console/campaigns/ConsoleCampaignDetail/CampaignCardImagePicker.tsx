import Box from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import { Button, IconButton } from 'quorel-ui'
import { useState } from 'react'
import type { ControllerRenderProps } from 'react-hook-form'
import { useFormWaitsFor } from '#/components/forms/Form'
import { FlipCardImageArea } from '#/components/items/FlipCardImageArea'
import { StorageImage } from '#/components/media/StorageImage'
import { FileOnItsWay } from '#/components/uploads/Stoppable'
import { useUpload } from '#/components/uploads/useUpload'
import { FormSection } from '#/console/shared/formSections'
import { useOwnMessages } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { generateBannerImage, type ImageTemplate } from './generateBannerImage'

type Props = { field: ControllerRenderProps; template?: ImageTemplate | null; back?: string }

/** Without a template the photo itself is the front. */
function useFront({ field, template }: Props) {
  const upload = useUpload('image', 'consoleCampaignDetail', { withExtension: false })
  const { showError, withdraw } = useOwnMessages()
  const [generating, setGenerating] = useState(false)
  const busy = upload.uploading || generating
  useFormWaitsFor(busy)

  async function choose() {
    const photo = await upload.choose()
    if (!photo) return
    withdraw()
    setGenerating(true)
    try {
      field.onChange(template ? await generateBannerImage(template, photo.file) : photo.fileUrl)
    } catch (error) {
      showError(error)
    } finally {
      setGenerating(false)
    }
  }

  return { busy, choose, upload }
}

export function CampaignCardImagePicker(props: Props) {
  const { t } = useTranslator('consoleCampaignDetail')
  const { field, back } = props
  const { busy, choose, upload } = useFront(props)
  return (
    <FormSection title={t('addThumbnail')} description={t('addThumbnailDesc')}>
      {upload.uploading ? (
        <FileOnItsWay upload={upload} sx={{ width: 196, height: 324, mx: 'auto' }} />
      ) : busy ? (
        <Box aria-busy sx={{ display: 'grid', placeItems: 'center', height: 324 }}>
          <StorageImage target="common" src="images/console/loading.png" width={80} alt="loading" />
        </Box>
      ) : field.value ? (
        <TurnableCard front={field.value} back={back} onChange={choose} />
      ) : (
        <Button
          ref={field.ref}
          variant="outlined"
          size="small"
          onClick={choose}
          // The first empty slot gets the focus, and must come out from under the bar and the message.
          sx={{ alignSelf: 'start', scrollMarginBlock: 200 }}
        >
          {t('selectFile')}
        </Button>
      )}
    </FormSection>
  )
}

function TurnableCard({ front, back, onChange }: { front: string; back?: string; onChange: () => void }) {
  const { t } = useTranslator('consoleCampaignDetail')
  const [isFlipped, setFlipped] = useState(false)
  return (
    <Stack sx={{ position: 'relative', height: 324, alignItems: 'center', justifyContent: 'space-between' }}>
      <FlipCardImageArea
        imageAreaProps={{ size: 'large', thumbnail: { front: { uri: front }, back: { uri: back } } }}
        flipProps={{ isFlipped }}
      />
      <IconButton.Rotate
        aria-label={t('turnCard')}
        aria-pressed={isFlipped}
        disabled={!back}
        onClick={() => setFlipped(!isFlipped)}
        sx={{ position: 'absolute', bottom: 44, left: 'calc(50% + 98px)' }}
      />
      <Button variant="text" size="small" onClick={onChange}>
        {t('changeTheImage')}
      </Button>
    </Stack>
  )
}
