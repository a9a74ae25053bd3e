import Box from '@mui/material/Box'
import { useImperativeHandle, useLayoutEffect, useRef, useState } from 'react'
import { styleMixins } from '#/components/layout/styleMixins'
import type { BottomSheetModalProps } from './BottomSheetModal'
import { nameByHeading } from './nameByHeading'
import { createSheetMotion, type SheetSettings } from './sheetMotion'

type Props = Omit<BottomSheetModalProps, 'backdropDismiss'> & { onBackdrop: () => void }

export function SheetPanel({
  open,
  onClose,
  onBackdrop,
  animated = true,
  breakpoints = [0, 1],
  initialBreakpoint = Math.max(...breakpoints),
  fitContent,
  handle = false,
  swipeToClose = true,
  canDismiss = true,
  ref,
  children,
}: Props) {
  const top = Math.max(...breakpoints)
  const sheet = useRef<HTMLDivElement>(null)
  const content = useRef<HTMLDivElement>(null)
  const backdrop = useRef<HTMLDivElement>(null)
  const grip = useRef<HTMLDivElement>(null)
  const settings = useRef<SheetSettings>(undefined)
  settings.current = {
    stops: breakpoints,
    initialStop: initialBreakpoint,
    animated,
    swipeToClose,
    canDismiss,
    onGone: onClose,
  }
  const [motion, setMotion] = useState<ReturnType<typeof createSheetMotion>>()

  useLayoutEffect(() => {
    const elements = {
      sheet: sheet.current!,
      content: content.current!,
      backdrop: backdrop.current!,
      handle: grip.current,
    }
    const created = createSheetMotion(elements, () => settings.current!)
    setMotion(created)
    return created.listen()
  }, [])

  useLayoutEffect(() => {
    // The layer around it has the backdrop too, and no name to be read out.
    sheet.current!.focus({ preventScroll: true })
    return nameByHeading(sheet.current!)
  }, [])

  useLayoutEffect(() => {
    if (open) motion?.rise()
  }, [motion, open])

  // Closed by its owner while it must stay, the sheet goes as soon as it may.
  useLayoutEffect(() => {
    if (!open && canDismiss) motion?.leave()
  }, [motion, open, canDismiss])

  useImperativeHandle(ref, () => ({ dismiss: () => motion?.dismiss() }), [motion])

  return (
    <>
      <Box
        ref={backdrop}
        aria-hidden
        onClick={onBackdrop}
        sx={{
          position: 'fixed',
          inset: 0,
          bgcolor: 'rgba(0, 0, 0, 0.5)',
          opacity: 0,
          touchAction: 'none',
          willChange: 'opacity',
        }}
      />
      <Box
        ref={sheet}
        role="dialog"
        aria-modal
        tabIndex={-1}
        sx={{
          position: 'fixed',
          left: 0,
          right: 0,
          bottom: 0,
          mx: 'auto',
          width: 1,
          maxWidth: 600,
          height: fitContent ? 'auto' : `${top * 100}dvh`,
          borderRadius: top < 1 || handle || fitContent ? '12px 12px 0 0' : 0,
          overflow: 'hidden',
          outline: 'none',
          color: 'text.primary',
          bgcolor: 'background.default',
          willChange: 'transform',
          transform: 'translateY(100%)',
        }}
      >
        {handle && (
          <Box
            ref={grip}
            aria-hidden
            sx={{
              position: 'absolute',
              top: 0,
              left: 46,
              right: 46,
              height: 30,
              zIndex: 11,
              cursor: 'grab',
              '&::after': {
                content: '""',
                position: 'absolute',
                top: 8,
                left: 'calc(50% - 18px)',
                width: 36,
                height: 5,
                borderRadius: 3,
                bgcolor: '#d0d0ce',
              },
            }}
          />
        )}
        <Box
          ref={content}
          sx={{
            height: 1,
            maxHeight: `${top * 100}dvh`,
            // Without it Chromium doesn't scroll content whose overflow changed from hidden.
            overflowX: 'hidden',
            overscrollBehavior: 'contain',
            ...styleMixins.hideScrollbar,
            '& .BaseLayout': { minHeight: 1, pt: 0 },
            // Below the top edge of the screen there is no notch to stay clear of.
            '& .MuiAppBar-root': top < 1 ? { pt: 0 } : {},
          }}
        >
          {children}
        </Box>
      </Box>
    </>
  )
}
