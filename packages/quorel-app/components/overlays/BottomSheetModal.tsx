import Modal from '@mui/material/Modal'
import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react'
import { SheetPanel } from './SheetPanel'

export type BottomSheetHandle = { dismiss: () => void }

export type BottomSheetModalProps = {
  open: boolean
  /** Called when the sheet has gone, whoever closed it. */
  onClose: () => void
  animated?: boolean
  /** Where the sheet can rest, as fractions of the screen height; 0 is closed. */
  breakpoints?: readonly number[]
  initialBreakpoint?: number
  /** No higher than its content needs. */
  fitContent?: boolean
  handle?: boolean
  backdropDismiss?: boolean
  swipeToClose?: boolean
  /** False holds the sheet open, while a payment runs for instance. May change at any time. */
  canDismiss?: boolean
  ref?: Ref<BottomSheetHandle>
  children: ReactNode
}

export function BottomSheetModal({ ref, backdropDismiss = true, ...props }: BottomSheetModalProps) {
  const { open, onClose } = props
  const [present, setPresent] = useState(open)
  const panel = useRef<BottomSheetHandle>(null)
  const dismiss = () => panel.current?.dismiss()
  useImperativeHandle(ref, () => ({ dismiss }))

  if (open && !present) setPresent(true)
  if (!present) return null
  return (
    <Modal open hideBackdrop onClose={() => backdropDismiss && dismiss()}>
      <div tabIndex={-1} style={{ outline: 'none' }}>
        <SheetPanel
          {...props}
          ref={panel}
          onBackdrop={() => backdropDismiss && dismiss()}
          onClose={() => {
            setPresent(false)
            onClose()
          }}
        />
      </div>
    </Modal>
  )
}
