import { useMutation, useQuery } from '@apollo/client/react'
import type { NotificationChannel } from '#/api/enumerations/users'
import {
  ArtistNotificationSettingsDocument,
  EmailNotificationSettingsDocument,
  UpdateArtistNotificationSettingsDocument,
  UpdateUserNotificationSettingsDocument,
} from '#/api/operations/notification-settings.generated'
import { createPageHook } from '#/components/page'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { useLoaded } from '#/shell/data/useLoaded'
import { useCurrentUser } from '#/shell/session/session'
import { isArtistOf } from '#/shell/session/user'
import { outlivesPage, useOptimisticSwitches } from '../useOptimisticSwitches'
import { type NotificationSwitch, shownGroups, storedFlag } from './notificationSettingGroups'

const nameOf = ({ owner, type }: NotificationSwitch) => `${owner} ${type}`

function useNotificationSettings(channel: NotificationChannel) {
  const isArtist = isArtistOf(runtimeConfig.organizationId, useCurrentUser().userClaims)
  const user = useLoaded(useQuery(EmailNotificationSettingsDocument))
  const artist = useLoaded(useQuery(ArtistNotificationSettingsDocument, { skip: !isArtist }))
  const [updateUser] = useMutation(UpdateUserNotificationSettingsDocument, { context: outlivesPage })
  const [updateArtist] = useMutation(UpdateArtistNotificationSettingsDocument, { context: outlivesPage })
  const { shown, flip } = useOptimisticSwitches([user, artist])
  const owners = { user: user.data?.user, artist: artist.data?.artist }

  const save = (row: NotificationSwitch, flag: boolean) =>
    row.owner === 'artist'
      ? updateArtist({ variables: { inputs: { channel, type: row.type, flag } } })
      : updateUser({ variables: { updateUserNotificationSettingsInputs: { channel, type: row.type, flag } } })

  return {
    state: {
      channel,
      error: user.error ?? artist.error,
      groups: shownGroups(runtimeConfig.modules, isArtist).map(({ label, rows }) => ({
        label,
        rows: rows.map((row) => ({
          ...row,
          checked: shown(nameOf(row), storedFlag(owners[row.owner], row.type, channel)),
        })),
      })),
    },
    actions: {
      onToggle: (row: NotificationSwitch, flag: boolean) => flip(nameOf(row), flag, () => save(row, flag)),
    },
  }
}

export const useEmailNotificationSettings = createPageHook(() => useNotificationSettings('email'))
export const usePushNotificationSettings = createPageHook(() => useNotificationSettings('push'))
