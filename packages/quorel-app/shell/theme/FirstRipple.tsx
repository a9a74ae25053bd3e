import TouchRipple, { type TouchRippleActions } from '@mui/material/ButtonBase/TouchRipple'
import { type ComponentType, type Ref, useEffect, useRef } from 'react'
import { firstFrameEnded } from '#/shell/navigation/firstFrame'

// The kit declares it as the function inside its `forwardRef`.
const Ripple = TouchRipple as unknown as ComponentType<{ ref: Ref<TouchRippleActions>; hidden: boolean }>

/**
 * The first ripple of a run brings its styles and runs its code cold. This unseen one does that while the page is
 * short, not in the user's first tap.
 */
export function FirstRipple() {
  const ripple = useRef<TouchRippleActions>(null)
  useEffect(() => void firstFrameEnded.then(() => ripple.current?.start()), [])
  return <Ripple ref={ripple} aria-hidden hidden />
}
