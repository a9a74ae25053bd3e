import Box from '@mui/material/Box'
import Button from '@mui/material/Button'
import Typography from '@mui/material/Typography'
import { useEffect, useId, useRef } from 'react'
import { StorageImage } from '#/components/media/StorageImage'
import { useTranslator } from '#/i18n/useTranslator'
import { routes } from '#/shell/navigation/routes'
import { useCurrentPathname } from '#/shell/navigation/useRouteNavigation'
import { useTrackWithKey } from '#/shell/services/analytics'
import { usePushPermissionPrompt } from './push/usePushPermission'
import { type PushUser, useRegistrationToken } from './push/useRegistrationToken'

const takeFocus = (screen: HTMLElement | null) => screen?.focus()

/** Says what notifications are good for, before the phone asks its own question. */
export function RequestPermissionModal({ user }: { user: PushUser }) {
  const { t } = useTranslator('requestPermission')
  const { open, handleClose } = usePushPermissionPrompt(user)
  const register = useRegistrationToken(user)
  const titleId = useId()
  useImpression(open)
  if (!open) return null

  function onNext() {
    handleClose()
    register()
  }

  return (
    <Box
      className="RequestPermissionModal"
      ref={takeFocus}
      tabIndex={-1}
      role="dialog"
      aria-modal
      aria-labelledby={titleId}
      sx={{
        position: 'fixed',
        inset: 0,
        // Over the page with its bars, under the login bonuses.
        zIndex: ({ zIndex }) => zIndex.modal - 1,
        display: 'flex',
        height: '100dvh',
        overflow: 'hidden auto',
        outline: 'none',
        overscrollBehavior: 'contain',
        bgcolor: 'background.default',
      }}
    >
      <Circles />
      <Box
        sx={{
          position: 'relative',
          display: 'grid',
          justifyItems: 'center',
          m: 'auto',
          px: 5,
          py: 8,
          textAlign: 'center',
          whiteSpace: 'pre-line',
        }}
      >
        <StorageImage
          target="common"
          src="images/requestPermission/requestPermission.png"
          alt=""
          width={200}
        />
        <Typography id={titleId} variant="h3" component="h2" sx={{ mt: 7 }}>
          {t('title')}
        </Typography>
        <Typography variant="body1" color="textSecondary" sx={{ mt: 4 }}>
          {t('content')}
        </Typography>
        <Button variant="contained" size="main" onClick={onNext} sx={{ mt: 8 }}>
          {t('next')}
        </Button>
      </Box>
    </Box>
  )
}

function useImpression(open: boolean) {
  const track = useTrackWithKey()
  const type = useCurrentPathname() === routes.Login ? 'login' : 'register'
  const isRecorded = useRef(false)
  useEffect(() => {
    if (!open || isRecorded.current) return
    isRecorded.current = true
    track('impression_notificationExplanation', { type })
  }, [open, type, track])
}

const Circles = () =>
  [258, 180, 110].map((size) => (
    <Box
      key={size}
      sx={{
        position: 'absolute',
        top: 40,
        right: 20,
        width: size,
        height: size,
        translate: '50% -50%',
        borderRadius: '50%',
        bgcolor: 'primary.main',
        opacity: 0.08,
      }}
    />
  ))
