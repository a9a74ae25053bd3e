/** A card picture of the gallery's own, so that nothing is fetched. */
export const picture = (width: number, height: number, hue = 210) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" height="${height}">
      <defs><linearGradient id="g" x2="1" y2="1">
        <stop stop-color="hsl(${hue} 80% 78%)"/><stop offset="1" stop-color="hsl(${hue + 60} 65% 55%)"/>
      </linearGradient></defs>
      <rect width="100%" height="100%" fill="url(#g)"/>
      <circle cx="68%" cy="30%" r="${width / 5}" fill="#fff" fill-opacity=".55"/>
      <path d="M0 ${height}V${height * 0.75}L${width * 0.4} ${height * 0.5} ${width} ${height * 0.9}V${height}z" fill="#fff" fill-opacity=".35"/>
    </svg>`,
  )}`
