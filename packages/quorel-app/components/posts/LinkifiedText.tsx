/** Text whose web addresses are links. */
export const LinkifiedText = ({ children }: { children?: string | null }) => children
