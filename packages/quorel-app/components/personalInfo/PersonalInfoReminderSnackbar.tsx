import { useQuery } from '@apollo/client/react'
import Alert from '@mui/material/Alert'
import Box from '@mui/material/Box'
import Button from '@mui/material/Button'
import Snackbar from '@mui/material/Snackbar'
import Typography from '@mui/material/Typography'
import { Icons } from 'quorel-ui'
import {
  useDeferredValue,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react'
import { keepPlaced, messageFrame } from '#/i18n/messagePlace'
import { useTranslator } from '#/i18n/useTranslator'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { getRegisterNewMembership } from '#/shell/device/preferences'
import { compilePath } from '#/shell/navigation/matchPath'
import { routes } from '#/shell/navigation/routes'
import { useCurrentPathname } from '#/shell/navigation/useRouteNavigation'
import { NeedSettingPersonalUserSnackbarDocument } from './PersonalInfoReminder.generated'
import { personalInfoReminderRef, usePersonalInfoModal } from './personalInfoModal'
import { createReminderRules } from './reminderRules'

const messages = {
  input: 'needRegistrationCustomerInfo',
  resume: 'registrationMembershipUncomplete',
} as const

const matchArtist = compilePath('/artists/:artistId')

/** The artist whose pages a path belongs to. */
const artistOf = (pathname: string) =>
  runtimeConfig.applicationType === 'standalone'
    ? runtimeConfig.artistId
    : matchArtist(pathname.split('/').slice(0, 3).join('/'))?.artistId

/** Reminds a member, on the own profile and on an artist's pages, of what the membership still has to know. */
export default function PersonalInfoReminderSnackbar({ user }: { user: { uid: string } }) {
  const { t } = useTranslator()
  const { showModal, isOpen } = usePersonalInfoModal()
  // Its query waits until the page is drawn.
  const pathname = useDeferredValue(useCurrentPathname() ?? '')
  const [open, setOpen] = useState(false)
  const [isNewMembership, setNewMembership] = useState(false)
  const [shouldRemind] = useState(createReminderRules)

  const id = artistOf(pathname)
  const isOnMyProfile = pathname === routes.MyProfile
  const { data, loading } = useQuery(NeedSettingPersonalUserSnackbarDocument, {
    variables: { id, skipArtist: !id },
    skip: !user.uid || !(id || isOnMyProfile),
  })

  // What is stored may have been handed in on another device since.
  const onAnswer = useEffectEvent(() => {
    if (data && !loading && shouldRemind(data as Required<typeof data>, isOnMyProfile)) setOpen(true)
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each answer
  useEffect(() => onAnswer(), [data, loading])

  // biome-ignore lint/correctness/useExhaustiveDependencies: read anew each time that it shows
  useEffect(() => void getRegisterNewMembership().then(setNewMembership), [open])

  useImperativeHandle(personalInfoReminderRef, () => ({
    triggerShowMessage(isRegisterNewMembership) {
      if (isRegisterNewMembership !== undefined) setNewMembership(isRegisterNewMembership)
      setOpen(true)
    },
    hide: () => setOpen(false),
  }))

  const isShown = open && !isOpen
  const frame = useRef<HTMLDivElement>(null)
  useLayoutEffect(() => {
    if (isShown) return keepPlaced(frame.current!, frame.current!.firstElementChild as HTMLElement)
  }, [isShown])

  const kind = isNewMembership ? 'input' : 'resume'
  return (
    <Box ref={frame} sx={messageFrame}>
      <Snackbar
        id="NeedSettingPersonalUserSnackbar"
        open={isShown}
        autoHideDuration={6000}
        onClose={() => setOpen(false)}
        anchorOrigin={{ vertical: 'bottom', horizontal: 'center' }}
        sx={{ width: { sm: 1 }, maxWidth: { sm: 568 } }}
      >
        <Alert
          variant="filled"
          severity="info"
          data-uncovered
          icon={<Icons.Info fontSize="small" sx={{ color: 'white' }} />}
          action={
            <Button size="small" color="inherit" variant="text" onClick={() => showModal?.()}>
              {t(kind)}
            </Button>
          }
          sx={{ width: 1, alignItems: 'center', '& .MuiAlert-action': { py: 0 } }}
        >
          <Typography variant="subtitle1" component="span" sx={{ color: 'white' }}>
            {t(messages[kind])}
          </Typography>
        </Alert>
      </Snackbar>
    </Box>
  )
}
