import Box from '@mui/material/Box'
import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { IconButton } from 'quorel-ui'
import type { ReactNode } from 'react'
import { useTranslator } from '#/i18n/useTranslator'
import type { Category } from './useConsolePostCategories'

type LayoutProps = { title: ReactNode; subtitle: ReactNode; children: ReactNode }

const PostCategoryRowLayout = ({ title, subtitle, children }: LayoutProps) => (
  <Stack direction="row" sx={{ alignItems: 'end', gap: 2, py: 3 }}>
    <Box sx={{ flex: 1, minWidth: 0 }}>
      <Typography variant="h5" component="h3" noWrap>
        {title}
      </Typography>
      <Typography variant="body2" color="textSecondary" noWrap sx={{ mt: 1 }}>
        {subtitle}
      </Typography>
    </Box>
    {children}
  </Stack>
)

interface PostCategoryRowProps {
  category: Category
  onEdit: () => void
  onDelete: () => unknown
}

export function PostCategoryRow({ category, onEdit, onDelete }: PostCategoryRowProps) {
  const { t } = useTranslator('frame')
  const { name, description } = category
  return (
    <PostCategoryRowLayout title={name} subtitle={description}>
      <IconButton.Pencil size="small" aria-label={`${t('edit')} ${name}`} onClick={onEdit} />
      <IconButton.Trash aria-label={`${t('delete')} ${name}`} onClick={onDelete} />
    </PostCategoryRowLayout>
  )
}

export const PostCategoryRowSkeleton = () => (
  <PostCategoryRowLayout
    title={<Skeleton width="min(20vw, 200px)" />}
    subtitle={<Skeleton width="min(50vw, 300px)" />}
  >
    <Skeleton variant="circular" width={30} height={30} />
    <Skeleton variant="circular" width={30} height={30} />
  </PostCategoryRowLayout>
)
