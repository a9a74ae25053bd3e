import Box from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button, DialogButton, IconButton, InformationModal } from 'quorel-ui'
import { useState } from 'react'
import { safeAreaInsets } from '#/components/layout/styleMixins'
import { OverlayChip } from '#/components/live/chips'
import { shades } from '#/components/live/LiveStage'
import { BottomSheetModal } from '#/components/overlays/BottomSheetModal'
import type { ViewProps } from '#/components/page'
import { FailureLine } from '#/components/states/FailureLine'
import { useTranslator } from '#/i18n/useTranslator'
import { useRouteTitle } from '#/shell/navigation/useRouteNavigation'
import { BroadcastControls } from '../BroadcastControls'
import { BroadcastStage } from '../BroadcastStage'
import { LiveSettingForm } from './LiveSettingForm'
import type { useConsoleLiveSettingPage } from './useConsoleLiveSettingPage'

type Props = ViewProps<typeof useConsoleLiveSettingPage>

const breakpoints = [0, 0.5]

/** From edge to edge of the screen, also where the column is narrower. */
const fullWidth = { mx: 'calc(50% - 50vw)' }

export function ConsoleLiveSettingTemplate(props: Props) {
  const { t } = useTranslator('consoleLiveSetting')
  const { state } = props
  const [isSheetOpen, setSheetOpen] = useState(false)
  return (
    <BroadcastStage title={useRouteTitle()} state={state}>
      <Box sx={{ ...shades.top, ...fullWidth, px: 2, pb: 6 }}>
        <BroadcastControls {...props} />
        <FailureLine error={state.error} />
      </Box>
      <Stack
        sx={{
          ...fullWidth,
          alignItems: 'center',
          gap: 3,
          px: 4,
          pb: `calc(32px + ${safeAreaInsets.safeAreaBottom})`,
        }}
      >
        <LiveSettingsButton onClick={() => setSheetOpen(true)} />
        <OverlayChip sx={{ whiteSpace: 'pre-line', textAlign: 'center' }}>
          {t('liveLimitTmpMessage')}
        </OverlayChip>
        <Button loading={state.creating} onClick={props.onStartLiveStream} sx={{ width: 120 }}>
          {t('liveStart')}
        </Button>
      </Stack>
      <BottomSheetModal open={isSheetOpen} onClose={() => setSheetOpen(false)} breakpoints={breakpoints}>
        <LiveSettingForm
          savedSettings={state.savedSettings}
          isConnectedTwitter={state.isConnectedTwitter}
          onConnectTwitter={props.onConnectTwitter}
          onSubmit={(settings) => {
            props.onSaveSettings(settings)
            setSheetOpen(false)
          }}
        />
      </BottomSheetModal>
      <RunningStreamModal {...props} />
    </BroadcastStage>
  )
}

function LiveSettingsButton({ onClick }: { onClick: () => void }) {
  const { t } = useTranslator('consoleLiveSetting')
  return (
    <Stack
      component="label"
      sx={{ alignSelf: 'flex-start', alignItems: 'center', gap: 1, cursor: 'pointer' }}
    >
      <IconButton.Setting color="white" bgcolor="rgba(0, 0, 0, 0.5)" onClick={onClick} />
      <Typography variant="caption" sx={{ color: 'white', textShadow: '0 0 3px black' }}>
        {t('liveSettings')}
      </Typography>
    </Stack>
  )
}

// It has no `onClose`: a tap beside it must not end the broadcast for everybody.
function RunningStreamModal({ state, onRestartStream, onStopStream }: Props) {
  const { t } = useTranslator('consoleLiveSetting')
  return (
    <InformationModal
      open={!!state.currentLive}
      title={t('currentLiveModalText')}
      content={<Box sx={{ height: 24 }} />}
      buttons={
        <>
          <DialogButton loading={state.endingLiveStream || state.starting} onClick={onRestartStream}>
            {t('gotoCurrentLive')}
          </DialogButton>
          <Button variant="text" onClick={onStopStream}>
            {t('stopStream')}
          </Button>
        </>
      }
    />
  )
}
