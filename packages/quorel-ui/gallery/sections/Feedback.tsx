import Typography from '@mui/material/Typography'
import { type ReactNode, useState } from 'react'
import { Alert, Button, Modal, SkeletonText, Snackbar } from '../../index.ts'
import { Specimen } from '../Specimen.tsx'

const messages = {
  default: { message: 'リンクをコピーしました' },
  success: { message: 'プロフィールを保存しました', severity: 'success' },
  warning: { message: '通信が不安定です', severity: 'warning' },
  error: { message: '購入できませんでした。\nもう一度お試しください。', severity: 'error', autoHide: false },
} as const

function Opener({
  label,
  children,
}: {
  label: string
  children: (open: boolean, close: () => void) => ReactNode
}) {
  const [open, setOpen] = useState(false)
  return (
    <>
      <Button variant="outlined" onClick={() => setOpen(true)}>
        {label}
      </Button>
      {children(open, () => setOpen(false))}
    </>
  )
}

export default function FeedbackSection() {
  return (
    <>
      <Specimen name="Alert" wide sx={{ display: 'block', p: 0 }}>
        <Alert
          message="受け取り期限が近いアイテムがあります"
          buttons={[<Button key="open">確認する</Button>]}
        />
        <Alert severity="error" message="お支払い方法を確認してください" />
      </Specimen>
      <Specimen name="Snackbar">
        {Object.entries(messages).map(([name, props]) => (
          <Opener key={name} label={name}>
            {(open, close) => <Snackbar open={open} onClose={close} {...props} />}
          </Opener>
        ))}
      </Specimen>
      <Specimen name="Modal">
        <Opener label="Modal">
          {(open, close) => (
            <Modal open={open} onClose={close} aria-label="お知らせ">
              <Typography variant="h3" sx={{ mt: 6, mb: 3 }}>
                お知らせ
              </Typography>
              <Typography variant="body2">新しいコレクションが公開されました。</Typography>
            </Modal>
          )}
        </Opener>
      </Specimen>
      <Specimen name="SkeletonText" sx={{ display: 'block' }}>
        <SkeletonText numberOfLine={3} lastWidth="60%" />
      </Specimen>
    </>
  )
}
