import Box from '@mui/material/Box'
import { useState } from 'react'
import { Controller, useForm } from 'react-hook-form'
import {
  AvatarUploadField,
  Button,
  CheckboxButtonField,
  DatePickerField,
  DateTimePickerField,
  FileUploader,
  FormButton,
  MaskedInputField,
  RadioButtonsGroup,
  SearchInputField,
  TextInputField,
  ThumbnailUploadField,
  ToggleInputField,
} from '../../index.ts'
import { picture } from '../picture.ts'
import { Specimen } from '../Specimen.tsx'

const texts: Record<string, string> = {
  nameTitle: 'ニックネーム',
  namePlaceholder: 'ひかり',
  introductionTitle: '自己紹介',
  introductionPlaceholder: '好きなアーティストのことを書きましょう',
  cardTitle: 'カード番号',
  cardPlaceholder: '0000 0000 0000 0000',
  genderTitle: '性別',
  termsTitle: '利用規約',
  keywordPlaceholder: 'アイテムを探す',
  avatarTitle: 'プロフィール画像',
  labelRequired: '※必須',
  addImage: '画像を追加',
  selectFile: 'ファイルを選択',
}
const t = (key: string) => texts[key] ?? key

interface Profile {
  name: string
  introduction: string
  card: string
  gender: string | null
  birthday: string | null
  startsAt: string | null
  terms: boolean
  news: boolean
}

const required = '入力してください'

function ProfileForm() {
  const { register, control, handleSubmit, watch, formState } = useForm<Profile>({
    defaultValues: { name: '', introduction: '', card: '', news: true, terms: false },
  })
  const { errors } = formState
  const introduction = watch('introduction')

  return (
    <Box
      component="form"
      noValidate
      onSubmit={handleSubmit(() => {})}
      sx={{ display: 'grid', gap: 2, width: '100%', maxWidth: 440 }}
    >
      <TextInputField
        {...register('name', { required })}
        error={errors.name}
        displayRequire={{ display: true }}
        t={t}
      />
      <TextInputField
        {...register('introduction', { maxLength: { value: 20, message: '20文字までです' } })}
        error={errors.introduction}
        displayCount={{ display: true, count: introduction.length, limit: 20 }}
        textFieldProps={{ multiline: true, rows: 3 }}
        t={t}
      />
      <MaskedInputField
        {...register('card', { pattern: { value: /^[\d ]{19}$/, message: '16桁で入力してください' } })}
        mask="0000 0000 0000 0000"
        type="tel"
        error={errors.card}
        t={t}
      />
      <Controller
        name="birthday"
        control={control}
        rules={{ required }}
        render={({ field, fieldState }) => (
          <DatePickerField {...field} title="生年月日" placeholder="2000/01/31" error={fieldState.error} />
        )}
      />
      <Controller
        name="startsAt"
        control={control}
        render={({ field, fieldState }) => (
          <DateTimePickerField
            {...field}
            title="公開日時"
            description="空欄ならすぐに公開されます。"
            error={fieldState.error}
          />
        )}
      />
      <Controller
        name="gender"
        control={control}
        rules={{ required }}
        render={({ field, fieldState }) => (
          <RadioButtonsGroup
            {...field}
            row
            title="gender"
            listItems={['女性', '男性', 'その他'].map((label) => ({ value: label, label }))}
            error={fieldState.error}
            t={t}
          />
        )}
      />
      <CheckboxButtonField
        {...register('terms', { required: '同意が必要です' })}
        label="利用規約に同意します"
        error={errors.terms}
        t={t}
      />
      <ToggleInputField
        {...register('news')}
        content={{ title: 'お知らせを受け取る', description: '新しいアイテムやイベントをお知らせします。' }}
        sx={{ px: 0, pt: 4 }}
      />
      <Button type="submit" size="large" sx={{ justifySelf: 'center', maxWidth: '100%' }}>
        登録する
      </Button>
    </Box>
  )
}

export default function FieldsSection() {
  const [thumbnail, setThumbnail] = useState<string | undefined>(picture(64, 104))

  return (
    <>
      <Specimen name="Form">
        <ProfileForm />
      </Specimen>
      <Box sx={{ display: 'grid', gap: 5, minWidth: 0 }}>
        <Specimen name="SearchInputField">
          <SearchInputField name="keyword" t={t} />
        </Specimen>
        <Specimen name="AvatarUploadField, ThumbnailUploadField" sx={{ alignItems: 'flex-start' }}>
          <AvatarUploadField name="avatar" onClick={async () => ({ fileUrl: picture(64, 64, 330) })} t={t} />
          <ThumbnailUploadField
            fileUploadInfo={{ type: 'image', onDrop: () => setThumbnail(picture(64, 104, 30)) }}
            thumbnailProps={{ src: thumbnail, alt: 'カード' }}
            onClose={() => setThumbnail(undefined)}
            t={t}
          />
          <ThumbnailUploadField shape="square" fileUploadInfo={{ type: 'image', progress: 60 }} t={t} />
          <ThumbnailUploadField
            shape="square"
            fileUploadInfo={{ type: 'image' }}
            error={{ message: '画像を選んでください' }}
            t={t}
          />
        </Specimen>
        <Specimen name="FileUploader" sx={{ display: 'block', py: 0 }}>
          <FileUploader
            content={{ title: 'カードの画像' }}
            requireLabel={{ display: true }}
            shape="collection"
            fileUploadInfo={{
              type: 'image',
              onDrop: async () => ({ id: '1', imageUrl: picture(280, 160, 90) }),
            }}
            t={t}
          />
          <FileUploader
            content={{ title: '音声' }}
            resource={{ id: '2', resourceName: 'おはようボイス.mp3' }}
            fileUploadInfo={{ type: 'audio', onDrop: async () => null }}
            t={t}
          />
        </Specimen>
        <Specimen name="FormButton" sx={{ p: 0 }}>
          <FormButton
            content={{
              title: 'パスワード',
              description: '登録メールアドレスに\n再設定の案内を送ります。',
              buttonText: '変更する',
            }}
          />
        </Specimen>
      </Box>
    </>
  )
}
