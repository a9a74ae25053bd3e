import Box from '@mui/material/Box'
import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Divider, Icons } from 'quorel-ui'
import { Fragment, type ReactNode, useState } from 'react'
import { FloatingButton } from '#/components/layout/FloatingButton'
import type { ViewProps } from '#/components/page'
import { PageState } from '#/components/states/PageState'
import { ConsoleHeading } from '#/console/shared/ConsoleList'
import { ConsolePage } from '#/console/shared/ConsolePage'
import { useTranslator } from '#/i18n/useTranslator'
import { routes } from '#/shell/navigation/routes'
import { PostCategoryModal } from './PostCategoryModal'
import { PostCategoryRow, PostCategoryRowSkeleton } from './PostCategoryRow'
import type { Category, useConsolePostCategories } from './useConsolePostCategories'

type Props = ViewProps<typeof useConsolePostCategories>

const PostCategoryList = ({ heading, children }: { heading: ReactNode; children: ReactNode }) => (
  <Box sx={{ py: 4 }}>
    <ConsoleHeading>{heading}</ConsoleHeading>
    <Stack divider={<Divider />}>{children}</Stack>
  </Box>
)

const placeholder = (
  <Box sx={{ py: 4 }}>
    <ConsoleHeading>
      <Skeleton width={120} />
    </ConsoleHeading>
    {[1, 2, 3, 4, 5, 6].map((key) => (
      <Fragment key={key}>
        <PostCategoryRowSkeleton />
        <Divider />
      </Fragment>
    ))}
  </Box>
)

export function ConsolePostCategoriesTemplate({
  state,
  onCreateCategory,
  onUpdateCategory,
  onDeleteCategory,
}: Props) {
  const { t } = useTranslator('consolePostCategories')
  const [edited, setEdited] = useState<{ category: Category; open: boolean }>()
  return (
    <ConsolePage back={routes.ConsolePost} title={t('title')} margin hasConsoleFooter>
      <PageState of={state.categories} placeholder={placeholder}>
        {(categories) => (
          <>
            {categories.length ? (
              <PostCategoryList heading={t('postCategories')}>
                {categories.map((category) => (
                  <PostCategoryRow
                    key={category.id}
                    category={category}
                    onEdit={() => setEdited({ category, open: true })}
                    onDelete={() => onDeleteCategory(category.id)}
                  />
                ))}
              </PostCategoryList>
            ) : (
              <Typography color="textSecondary" align="center" sx={{ mt: '30dvh' }}>
                {t('emptyCategoryMessage')}
              </Typography>
            )}
            <PostCategoryAddButton onCreateCategory={onCreateCategory} />
          </>
        )}
      </PageState>
      {edited && (
        <PostCategoryEditing
          key={edited.category.id}
          {...edited}
          categories={state.categories}
          onClose={() => setEdited({ ...edited, open: false })}
          onUpdateCategory={onUpdateCategory}
        />
      )}
    </ConsolePage>
  )
}

interface PostCategoryEditingProps extends Pick<Props, 'onUpdateCategory'> {
  category: Category
  categories: Props['state']['categories']
  open: boolean
  onClose: () => void
}

/** Beside the list: what was typed outlives a row that another window deletes. */
function PostCategoryEditing({
  category,
  categories,
  onUpdateCategory,
  ...dialog
}: PostCategoryEditingProps) {
  const { data, askAgain } = categories.status === 'ready' ? categories : {}
  const stored = data?.find(({ id }) => id === category.id)
  const [known, setKnown] = useState(category)
  if (stored && stored !== known) setKnown(stored)
  return (
    <PostCategoryModal
      {...dialog}
      category={known}
      record={stored ? { status: 'ready', data: stored, askAgain } : { status: 'missing' }}
      onSave={(values) => onUpdateCategory({ ...values, categoryId: category.id })}
    />
  )
}

function PostCategoryAddButton({ onCreateCategory }: Pick<Props, 'onCreateCategory'>) {
  const { t } = useTranslator('frame')
  const [open, setOpen] = useState(false)
  return (
    <>
      <FloatingButton size="medium" label={t('add')} bottom={100} onClick={() => setOpen(true)}>
        <Icons.ThinPlus />
      </FloatingButton>
      <PostCategoryModal open={open} onClose={() => setOpen(false)} onSave={onCreateCategory} />
    </>
  )
}
