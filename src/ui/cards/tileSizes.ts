/** Heights of a tile's image on phones. */
export const TILE_SIZE = { SMALL: "5rem", MEDIUM: "8rem", LARGE: "11rem" } as const;
export type TileSize = (typeof TILE_SIZE)[keyof typeof TILE_SIZE];
