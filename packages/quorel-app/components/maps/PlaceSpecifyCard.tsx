import Box from '@mui/material/Box'
import Typography from '@mui/material/Typography'
import { Button, Fade } from 'quorel-ui'
import { useTranslator } from '#/i18n/useTranslator'
import type { PlaceDetails, PlacePrediction } from './mapService'

export type SpecifiedPlace = { latitude: number; longitude: number; formattedAddress: string }

type Props = {
  prediction?: PlacePrediction
  place?: PlaceDetails | null
  onSpecify: (place: SpecifiedPlace) => void
}

export function PlaceSpecifyCard({ prediction, place, onSpecify }: Props) {
  const { t } = useTranslator('consoleMissionCreate')
  // A choice that led to no place must not take over the position of the one before.
  const isFound = !prediction || prediction.placeId === place?.placeId
  const location = isFound ? place?.location : undefined
  return (
    <Fade in>
      <Box
        sx={{
          px: 5,
          pt: 5,
          pb: 'calc(20px + env(safe-area-inset-bottom, 0px))',
          textAlign: 'center',
          borderRadius: '12px 12px 0 0',
          bgcolor: 'background.default',
          boxShadow: 6,
        }}
      >
        <Typography>{prediction?.mainText || place?.name}</Typography>
        <Typography variant="caption" component="p" color="textSecondary">
          {prediction?.secondaryText || place?.formattedAddress}
        </Typography>
        <Button
          size="main"
          disabled={!location}
          onClick={() =>
            location &&
            onSpecify({
              latitude: location.lat,
              longitude: location.lng,
              formattedAddress: place?.formattedAddress ?? '',
            })
          }
          sx={{ mt: 5 }}
        >
          {t('specify')}
        </Button>
      </Box>
    </Fade>
  )
}
