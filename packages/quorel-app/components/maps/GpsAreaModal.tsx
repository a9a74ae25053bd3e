import Box from '@mui/material/Box'
import Typography from '@mui/material/Typography'
import { Fade, IconButton } from 'quorel-ui'
import { heightBelowHeader } from '#/components/layout/styleMixins'
import { useTranslator } from '#/i18n/useTranslator'
import { BaseLayout } from '../layout/BaseLayout'
import { type Area, isPoint, type Position } from '../location/points'
import { FullScreenPageModal } from '../overlays/FullScreenPageModal'
import { LocationMap } from './LocationMap'

type Props = {
  title?: string
  targetData?: Area | null
  currentData?: Position | null
  open?: boolean
  onClose?: () => void
  isInside?: boolean
  hideAnnotation?: boolean
}

/** Shows an area, and whether the user stands in it. */
export function GpsAreaModal({
  title,
  targetData,
  currentData,
  open = true,
  onClose = () => {},
  isInside,
  hideAnnotation,
}: Props) {
  const { t } = useTranslator('gps')
  return (
    <FullScreenPageModal open={open} onClose={onClose}>
      <Fade in>
        <BaseLayout
          header={{
            left: (
              <IconButton.Close
                aria-label={t('close')}
                edge="start"
                size="medium"
                color="inherit"
                onClick={onClose}
              />
            ),
            title: title || t('area'),
          }}
        >
          <Box
            sx={{
              display: 'flex',
              flexDirection: 'column',
              height: heightBelowHeader,
            }}
          >
            {!hideAnnotation && (
              <Box
                sx={{
                  height: 24,
                  textAlign: 'center',
                  color: 'white',
                  bgcolor: isInside ? 'primary.main' : 'error.main',
                }}
              >
                <Typography variant="subtitle1" component="p" color="inherit" sx={{ lineHeight: '24px' }}>
                  {t(isInside ? 'areaExist' : 'areaNotExist')}
                </Typography>
              </Box>
            )}
            {isPoint(targetData) && (
              <LocationMap
                targetData={targetData}
                currentData={currentData}
                offset={24}
                mapContainerStyle={{ width: 1, flex: 1 }}
              />
            )}
          </Box>
        </BaseLayout>
      </Fade>
    </FullScreenPageModal>
  )
}
