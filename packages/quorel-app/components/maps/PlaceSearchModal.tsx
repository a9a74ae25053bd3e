import Box from '@mui/material/Box'
import ButtonBase from '@mui/material/ButtonBase'
import Typography from '@mui/material/Typography'
import { IconButton, Icons } from 'quorel-ui'
import { useEffect, useLayoutEffect, useRef, useState } from 'react'
import { heightBelowHeader } from '#/components/layout/styleMixins'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { BaseLayout } from '../layout/BaseLayout'
import { isPoint, type Position } from '../location/points'
import { FullScreenPageModal } from '../overlays/FullScreenPageModal'
import { LocationMap } from './LocationMap'
import type { AppMap, PlaceDetails, PlacePrediction } from './mapService'
import { PlacePredictionList } from './PlacePredictionList'
import { PlaceSearchForm } from './PlaceSearchForm'
import { PlaceSpecifyCard, type SpecifiedPlace } from './PlaceSpecifyCard'

type Props = {
  open: boolean
  onClose: () => void
  onSearch: (values: { keyword: string }) => unknown
  predictions: readonly PlacePrediction[]
  place?: PlaceDetails | null
  onSelectPlace: (choice: { placeId: string; map: AppMap }) => unknown
  onSpecify: (place: SpecifiedPlace) => void
  currentData?: Position | null
}

/** Finds a place by its name or on the map. */
export const PlaceSearchModal = ({ open, ...props }: Props) => (
  <FullScreenPageModal open={open} onClose={props.onClose}>
    <PlaceSearch {...props} />
  </FullScreenPageModal>
)

function PlaceSearch({
  onClose,
  onSearch,
  predictions,
  place,
  onSelectPlace,
  onSpecify,
  currentData,
}: Omit<Props, 'open'>) {
  const { t } = useTranslator('consoleMissionCreate')
  const { showError } = useMessage()
  const [searching, setSearching] = useState(false)
  const [prediction, setPrediction] = useState<PlacePrediction>()
  const [map, setMap] = useState<AppMap>()
  const card = useRef<HTMLDivElement>(null)
  const [cardHeight, setCardHeight] = useState(0)
  // The map's buttons stand above the card, whose address may take several lines.
  useLayoutEffect(() => setCardHeight(card.current?.offsetHeight ?? 0))

  const pin = { latitude: place?.location?.lat, longitude: place?.location?.lng }
  const shown = [pin, currentData].find(isPoint)
  const { latitude, longitude } = shown ?? {}
  useEffect(() => {
    if (latitude && longitude) map?.panTo({ latitude, longitude })
  }, [map, latitude, longitude])

  async function select(placeId: string, chosen?: PlacePrediction) {
    if (!map) return
    setPrediction(undefined)
    try {
      await onSelectPlace({ placeId, map })
      setPrediction(chosen)
      setSearching(false)
    } catch (error) {
      showError(error)
    }
  }

  return (
    <BaseLayout
      header={{
        left: (
          <IconButton.Back
            size="medium"
            aria-label={t('frame:back')}
            color="white"
            onClick={onClose}
            sx={{ ml: '-8px' }}
          />
        ),
        title: t('positionRaisePin'),
        color: 'white',
        bgcolor: 'primary.main',
      }}
    >
      <Box sx={{ position: 'relative', height: heightBelowHeader }}>
        <Box inert={searching} sx={{ height: 1 }}>
          <LocationMap
            currentData={currentData}
            pinData={pin}
            offset={cardHeight}
            onLoad={setMap}
            onClick={({ placeId }) => placeId && select(placeId)}
          />
          <ButtonBase
            onClick={() => setSearching(true)}
            sx={{
              position: 'absolute',
              top: 32,
              left: 'calc(50% - 167.5px)',
              width: 335,
              height: 40,
              justifyContent: 'flex-start',
              gap: 2,
              px: 3,
              borderRadius: '20px',
              bgcolor: 'grey.50',
              boxShadow: 2,
            }}
          >
            <Icons.Search sx={{ color: 'grey.700' }} />
            <Typography variant="body2" component="span" color="textSecondary">
              {t('search')}
            </Typography>
          </ButtonBase>
          {(prediction || place) && (
            <Box ref={card} sx={{ position: 'absolute', left: 0, right: 0, bottom: 0 }}>
              <PlaceSpecifyCard prediction={prediction} place={place} onSpecify={onSpecify} />
            </Box>
          )}
        </Box>
        {searching && (
          <Box sx={{ position: 'absolute', inset: 0, overflowY: 'auto', bgcolor: 'background.default' }}>
            <PlaceSearchForm onSubmit={onSearch} onBack={() => setSearching(false)} />
            <PlacePredictionList
              predictions={predictions}
              onSelect={(chosen) => select(chosen.placeId, chosen)}
            />
          </Box>
        )}
      </Box>
    </BaseLayout>
  )
}
