import { useState } from 'react'
import {
  DatePickerInput,
  DateTimePickerInput,
  Dropzone,
  RadioButtons,
  Search,
  Select,
  SelectCard,
  Switch,
  TextField,
} from '../../index.ts'
import { Specimen } from '../Specimen.tsx'

const prefectures = ['東京都', '大阪府', '福岡県'].map((label) => ({ value: label, label }))
const card = { value: 1, label: { main: '春のワンマンライブ', sub: '2027年4月10日 渋谷' } }
const texts = () => 'ファイルを選択'

export default function ControlsSection() {
  const [prefecture, setPrefecture] = useState<string>()
  const [plan, setPlan] = useState('monthly')

  return (
    <>
      <Specimen name="TextField">
        <TextField placeholder="ニックネーム" />
        <TextField defaultValue="ひかり" error helperText="この名前は使われています" />
        <TextField defaultValue="ひかり" disabled />
      </Specimen>
      <Specimen name="Search, Select">
        <Search placeholder="アーティストを探す" />
        <Select listItems={prefectures} value={prefecture} onChange={setPrefecture} placeholder="都道府県" />
        <Select listItems={prefectures} value="大阪府" error helperText="配送できない地域です" />
        <Select listItems={prefectures} disabled />
      </Specimen>
      <Specimen name="DatePickerInput, DateTimePickerInput">
        <DatePickerInput />
        <DateTimePickerInput value="2027/04/10 18:30" />
        <DatePickerInput value="2027/04/10" error={{ message: '過去の日付は選べません' }} />
      </Specimen>
      <Specimen name="RadioButtons, Switch">
        <RadioButtons
          listItems={[
            { value: 'monthly', label: '月額プラン' },
            { value: 'yearly', label: '年額プラン' },
            { value: 'once', label: '1回だけ', disabled: true },
          ]}
          value={plan}
          onChange={setPlan}
        />
        <Switch defaultChecked slotProps={{ input: { 'aria-label': '通知' } }} />
        <Switch slotProps={{ input: { 'aria-label': '公開' } }} />
        <Switch disabled slotProps={{ input: { 'aria-label': '予約' } }} />
      </Specimen>
      <Specimen name="SelectCard">
        <SelectCard content={card} />
        <SelectCard content={card} variant="selecting" />
        <SelectCard content={card} variant="selected" />
      </Specimen>
      <Specimen name="Dropzone">
        <Dropzone type="image" dropzone description="JPEG、PNG（10 MBまで）" t={texts} />
        <Dropzone type="pdf" progress={40} disabled description="アップロード中" t={texts} />
        <Dropzone type="csv" error t={texts} />
      </Specimen>
    </>
  )
}
