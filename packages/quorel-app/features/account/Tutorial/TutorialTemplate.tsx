import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import type { ViewProps } from '#/components/page'
import { TutorialStep } from './TutorialStep'
import type { useTutorial } from './useTutorial'

export function TutorialTemplate({ state, onNext, onSkip }: ViewProps<typeof useTutorial>) {
  const { images, step } = state
  const image = images[step]
  return (
    <BaseLayout safeArea={{ pt: 0 }}>
      <PageMeta />
      {/* One step that changes, so that the focus stays on its button. */}
      {image && (
        <TutorialStep image={image} index={step} count={images.length} onNext={onNext} onSkip={onSkip} />
      )}
    </BaseLayout>
  )
}
