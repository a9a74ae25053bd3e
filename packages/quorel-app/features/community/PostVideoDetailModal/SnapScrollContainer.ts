import { styled } from '@mui/material/styles'

/** Scrolls from child to child, a screen each; a fast swipe skips none. */
export const SnapScrollContainer = styled('div')({
  position: 'relative',
  width: '100%',
  height: '100dvh',
  overflowY: 'auto',
  overscrollBehavior: 'contain',
  scrollSnapType: 'y mandatory',
  // On a screen of low density, Chromium would otherwise scroll it on the main thread.
  willChange: 'scroll-position',
  scrollbarWidth: 'none',
  outline: 'none',
  '& > *': { height: '100dvh', scrollSnapAlign: 'start', scrollSnapStop: 'always', contain: 'strict' },
})
