import { DialogButton, InformationModal, ToggleInputField } from 'quorel-ui'
import { useState } from 'react'
import { useValueField } from '#/components/forms/useFormField'
import type { PostToTwitter } from './usePostToTwitter'

export function PostTwitterField({ twitter }: { twitter: PostToTwitter }) {
  const { field, t, error } = useValueField('withTwitter')
  const [link, setLink] = useState<'asked' | 'running'>()

  function toggle(on: boolean) {
    field.onChange(on)
    if (on && !twitter.connected) setLink('asked')
  }

  function cancel() {
    field.onChange(false)
    setLink(undefined)
  }

  async function connect() {
    setLink('running')
    await twitter.connect()
    setLink(undefined)
  }

  return (
    <>
      <ToggleInputField
        content={{ title: t('withTwitter') }}
        error={error}
        checked={!!link || twitter.isOn(field.value)}
        onChange={({ target }) => toggle(target.checked)}
        sx={{ px: 0 }}
      />
      <InformationModal
        open={!!link}
        onClose={cancel}
        title={t('signUpTwitterTitle')}
        content={t('signUpTwitterDesc')}
        cancelText={t('cancel')}
        buttons={
          <DialogButton loading={link === 'running'} onClick={connect}>
            {t('signUpTwitterBtn')}
          </DialogButton>
        }
      />
    </>
  )
}
