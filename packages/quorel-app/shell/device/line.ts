/** Phones tell what they are connected by; not every browser does. */
type Connection = { saveData?: boolean; type?: string }

/** Whether what is fetched may cost the user something. A browser that doesn't tell may be a phone's. */
export function isLineMetered() {
  const { connection } = navigator as { connection?: Connection }
  return !connection || !!connection.saveData || connection.type === 'cellular'
}
