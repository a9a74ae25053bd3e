import { ArtistExportPatronsCsvDocument } from '#/api/operations/console-customers.generated'
import type { MembershipProductView } from '#/console/shared/memberships/membershipProducts'
import { useCsvExport } from '#/console/shared/useCsvExport'

/** Saves the members of some products. Older plans have no id: the empty list stands for them. */
export function useMemberExport() {
  const { exportCsv } = useCsvExport(
    ArtistExportPatronsCsvDocument,
    (data) => data.artistExportPatronsCsv?.csvUrl,
  )
  return (products: readonly Pick<MembershipProductView, 'productId'>[]) =>
    exportCsv({ productIds: products.flatMap(({ productId }) => productId || []) })
}
