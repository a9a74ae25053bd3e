import Stack, { type StackProps } from '@mui/material/Stack'
import { Fragment } from 'react'

/** The placeholder of a list: one row several times, as far apart as the rows of an `InfiniteList`. */
export const Repeated = ({ times, children, ...props }: StackProps & { times: number }) => (
  <Stack spacing={4} {...props}>
    {Array.from({ length: times }, (_, index) => (
      <Fragment key={index}>{children}</Fragment>
    ))}
  </Stack>
)
