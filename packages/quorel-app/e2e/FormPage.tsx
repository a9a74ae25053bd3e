import { useMutation } from '@apollo/client/react'
import { useState } from 'react'
import { PublishItemDocument } from '#/api/operations/console-items.generated'
import { CodeField } from '#/components/forms/CodeField'
import { DateField } from '#/components/forms/dateFields'
import { Form } from '#/components/forms/Form'
import {
  CheckboxField,
  RadioField,
  SelectField,
  TextInputField,
  ToggleField,
} from '#/components/forms/fields'
import { PasswordField } from '#/components/forms/PasswordField'
import { SubmitButton } from '#/components/forms/SubmitButton'
import { AvatarField, FileField, ThumbnailField } from '#/components/forms/uploadFields'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { useUpload } from '#/components/uploads/useUpload'
import { i18n } from '#/i18n/translations'
import type { SchemaBuilder } from '#/i18n/validation/validate'

const ticketSchema: SchemaBuilder = (joi) => ({
  title: joi.string(),
  metadata: joi.object({ ticket: joi.object({ description: joi.string(), note: joi.string() }) }),
})
const blankTicket = { title: '', metadata: { ticket: { description: '', note: '' } } }

const otherSchema: SchemaBuilder = (joi) => ({
  code: joi.string().length(6),
  password: joi.string().min(6),
  gender: joi.string(),
  birthday: joi.date(),
  accountType: joi.string(),
  terms: joi.valid(true),
  news: joi.boolean(),
})
const blankOther = {
  code: '',
  password: '',
  gender: '',
  birthday: null,
  accountType: '',
  terms: false,
  news: false,
}
const choices = ['futsu', 'toza'].map((value) => ({ value, label: value }))

const filesSchema: SchemaBuilder = (joi) => ({
  price: joi.number(),
  thumbnail: joi.string(),
  avatar: joi.string().allow(''),
  images: joi.string(),
  video: joi.string().allow(''),
})
const blankFiles = { price: '', thumbnail: '', avatar: '', images: '', video: '' }

/** Shows what it sends. */
function FilesForm() {
  const [sent, setSent] = useState('')
  return (
    <Form
      namespace="consoleItemCreate"
      schema={filesSchema}
      defaultValues={blankFiles}
      onSubmit={(values) => setSent(JSON.stringify(values))}
    >
      <TextInputField name="price" />
      <FileField name="thumbnail" type="image" shape="square" upload={useUpload('image')} />
      <AvatarField name="avatar" upload={useUpload('image')} />
      <ThumbnailField name="images" shape="square" upload={useUpload('image')} />
      <FileField name="video" type="video" upload={useUpload('video')} />
      <SubmitButton>Send files</SubmitButton>
      <output aria-label="Sent">{sent}</output>
    </Form>
  )
}

/** A form with groups that the service may refuse, one with files, and one with every other kind of field. */
export default function FormPage() {
  const [publish] = useMutation(PublishItemDocument)
  return (
    <BaseLayout margin>
      <button type="button" onClick={() => i18n.changeLanguage('en')}>
        English
      </button>
      <Form
        namespace="consoleItemCreate"
        schema={ticketSchema}
        defaultValues={blankTicket}
        onSubmit={({ title }) => publish({ variables: { id: title } })}
      >
        <TextInputField name="title" />
        <TextInputField name="metadata.ticket.description" />
        <TextInputField name="metadata.ticket.note" />
        <SubmitButton />
      </Form>
      <FilesForm />
      <Form
        namespace="deliveryInfoSetting"
        schema={otherSchema}
        defaultValues={blankOther}
        onSubmit={() => {}}
      >
        <CodeField />
        <PasswordField name="password" />
        <SelectField name="gender" listItems={choices} />
        <DateField name="birthday" />
        <RadioField name="accountType" listItems={choices} />
        <CheckboxField name="terms" label="OK" />
        <ToggleField name="news" />
        <SubmitButton />
      </Form>
    </BaseLayout>
  )
}
