import { Button, ButtonSet, ChoiceChip, LongPressButton, SNSIconButton } from '../../index.ts'
import { Specimen } from '../Specimen.tsx'

const wait = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds))

export default function ButtonsSection() {
  return (
    <>
      <Specimen name="Button">
        <Button>ガチャを回す</Button>
        <Button variant="outlined">あとで</Button>
        <Button variant="text">キャンセル</Button>
        <Button color="secondary">保存する</Button>
        <Button disabled>売り切れ</Button>
        <Button loading>購入する</Button>
      </Specimen>
      <Specimen name="Button, large">
        <Button size="large" sx={{ maxWidth: '100%' }}>
          メンバーシップに参加する
        </Button>
        <Button size="large" variant="outlined" sx={{ maxWidth: '100%' }}>
          プランを比べる
        </Button>
      </Specimen>
      <Specimen name="ButtonSet">
        <ButtonSet
          size="medium"
          primaryButton={<Button sx={{ width: 140 }}>交換する</Button>}
          secondaryButton={
            <Button variant="outlined" sx={{ width: 140 }}>
              戻る
            </Button>
          }
        />
        <ButtonSet
          variant="vertical"
          size="medium"
          primaryButton={<Button>交換する</Button>}
          secondaryButton={<Button variant="outlined">戻る</Button>}
        />
      </Specimen>
      <Specimen name="LongPressButton">
        <LongPressButton onSubmit={() => wait(1500)}>長押しで注文を確定する</LongPressButton>
        <LongPressButton disabled onSubmit={() => wait(0)}>
          長押しで注文を確定する
        </LongPressButton>
      </Specimen>
      <Specimen name="ChoiceChip">
        <ChoiceChip
          listItems={[
            { value: 'all', label: 'すべて' },
            { value: 'card', label: 'カード' },
            { value: 'ticket', label: 'チケット' },
            { value: 'goods', label: 'グッズ' },
          ]}
          onClick={() => {}}
        />
      </Specimen>
      <Specimen name="SNSIconButton">
        {Object.entries(SNSIconButton).map(([name, Network]) => (
          <Network key={name} size="large" color="grey.700" />
        ))}
      </Specimen>
    </>
  )
}
