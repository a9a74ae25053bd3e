import { type ReactNode, useState } from 'react'
import {
  Button,
  CampaignModal,
  ConfirmationModal,
  DataBox,
  Fade,
  Image,
  InfoModal,
  InformationModal,
} from '../../index.ts'
import { picture } from '../picture.ts'
import { Specimen } from '../Specimen.tsx'

interface DialogProps {
  open: boolean
  onClose: () => void
}

const dialogs: Record<string, (props: DialogProps) => ReactNode> = {
  InformationModal: (props) => (
    <InformationModal
      {...props}
      title="メンバーシップを退会しますか？"
      content="特典は4月30日まで使えます。"
      buttons={
        <Button size="large" sx={{ width: 212 }} onClick={props.onClose}>
          退会する
        </Button>
      }
      cancelText="キャンセル"
    />
  ),
  ConfirmationModal: (props) => (
    <ConfirmationModal
      {...props}
      title="注文を確定しますか？"
      content="合計 3,200 円（送料込み）"
      buttons={{
        ok: { children: '確定する', onClick: props.onClose },
        cancel: { children: '戻る', onClick: props.onClose },
      }}
    />
  ),
  CampaignModal: (props) => (
    <CampaignModal
      {...props}
      type="square"
      banner={<Image src={picture(280, 280, 20)} alt="春のキャンペーン" />}
      content="ログインでガチャチケットをプレゼント"
      ok={{ title: '受け取る' }}
      cancel={{ title: '閉じる' }}
    />
  ),
  InfoModal: (props) => (
    <InfoModal {...props} type="help" title="ポイントとは" content="1ポイントは1円として使えます。" />
  ),
}

export default function DialogsSection() {
  const [opened, setOpened] = useState<string>()

  return (
    <>
      <Specimen name="Dialogs">
        {Object.entries(dialogs).map(([name, dialog]) => (
          <div key={name}>
            <Button variant="outlined" onClick={() => setOpened(name)}>
              {name}
            </Button>
            {dialog({ open: opened === name, onClose: () => setOpened(undefined) })}
          </div>
        ))}
      </Specimen>
      <Specimen name="DataBox, Fade" sx={{ display: 'flow-root', p: 0, bgcolor: 'grey.50' }}>
        <Fade>
          <DataBox
            main={{ title: '今月の売上', value: '¥128,400' }}
            subs={[
              { title: 'カード', value: '¥98,000' },
              { title: 'チケット', value: '¥30,400' },
            ]}
          />
        </Fade>
      </Specimen>
    </>
  )
}
