import { keyframes, styled } from '@mui/material/styles'

export const fadeIn = keyframes({ from: { opacity: 0 } })

/** Fades in as it is mounted. Unlike `Fade`, it doesn't lay the page out an extra time for that. */
export const FadingIn = styled('div')({ animation: `${fadeIn} 225ms` })
