import Box from '@mui/material/Box'
import LinearProgress from '@mui/material/LinearProgress'
import type { SxProps, Theme } from '@mui/material/styles'
import { IconButton } from 'quorel-ui'
import { layerSx } from 'quorel-ui/theme/layerSx.ts'
import { type ReactNode, useLayoutEffect, useRef, useState } from 'react'
import { LoadingImage } from '#/components/lists/LoadingImage'
import { FailureLine } from '#/components/states/FailureLine'
import { useTranslator } from '#/i18n/useTranslator'
import { NoAnswerError } from '#/shell/data/serviceFailure'

const noLine = new NoAnswerError()

interface Props {
  /** What `useUpload` gives. */
  upload: { progress?: number; uploading?: boolean; stalled?: boolean; cancel?: () => void }
  sx?: SxProps<Theme>
  children?: ReactNode
}

/** Where the picture stands within a field that has more than that, such as a title. */
function usePicturePlace(isNeeded?: boolean) {
  const field = useRef<HTMLDivElement>(null)
  const [place, setPlace] = useState({ left: 0, top: 0, width: 0 })
  useLayoutEffect(() => {
    const box = field.current!
    const picture = box.querySelector('[data-picture]') ?? box
    if (!isNeeded) return
    const observer = new ResizeObserver(() => {
      const [outer, inner] = [box, picture].map((element) => element.getBoundingClientRect())
      setPlace({ left: inner!.left - outer!.left, top: inner!.top - outer!.top, width: inner!.width })
    })
    for (const element of [box, picture]) observer.observe(element)
    return () => observer.disconnect()
  }, [isNeeded])
  return { field, place }
}

/**
 * Around a field: a cross in the corner of its picture stops its upload, a bar says how far that is, and a line that
 * there is no connection.
 */
export function Stoppable({ upload: { progress, uploading, stalled, cancel }, sx, children }: Props) {
  const { t } = useTranslator('frame')
  const { field, place } = usePicturePlace(uploading)
  return (
    <Box ref={field} sx={layerSx({ position: 'relative' }, sx)}>
      {children}
      {uploading && stalled && <FailureLine error={noLine} />}
      {uploading && !!place.width && (
        <Box style={place} sx={{ position: 'absolute', zIndex: 1, pointerEvents: 'none' }}>
          <LinearProgress
            aria-label={t('uploading')}
            {...(!!progress && { variant: 'determinate', value: progress })}
          />
          {cancel && (
            <IconButton.Close
              size="small"
              aria-label={t('stopUpload')}
              bgcolor="grey.50"
              onClick={cancel}
              sx={{ position: 'absolute', top: 6, right: 6, pointerEvents: 'auto' }}
            />
          )}
        </Box>
      )}
    </Box>
  )
}

/** Stands where a file will be, for as long as it is on its way. */
export const FileOnItsWay = ({ upload, sx }: Pick<Props, 'upload' | 'sx'>) => (
  <Stoppable upload={upload}>
    <Box
      data-picture
      sx={layerSx({ display: 'grid', placeItems: 'center', borderRadius: 1, bgcolor: 'grey.100' }, sx)}
    >
      <LoadingImage />
    </Box>
  </Stoppable>
)
