import { randomBytes } from "node:crypto";
import type { IncomingHttpHeaders } from "node:http";
import { createWorld, type World, type WorldFields } from "../world/World";

/** Must be higher than the number of worlds in a test run. When it is reached, the oldest world is deleted. */
const MAX_WORLDS = 500;

const worlds = new Map<string, World>();

const storeWorld = (world: World) => {
  const [oldest] = worlds.keys();
  if (worlds.size >= MAX_WORLDS && oldest) worlds.delete(oldest);
  worlds.set(world.id, world);
  return world;
};

export const addNewWorld = (fields?: Partial<WorldFields>) =>
  storeWorld(createWorld(randomBytes(6).toString("hex"), fields));

/**
 * Returns the world with the id from the URL or, if the URL has none, from the cookie. Creates a new world if neither
 * has an id.
 */
export function findOrCreateWorld({ cookie }: IncomingHttpHeaders, id = /\bworld=(\w+)/.exec(cookie ?? "")?.[1]) {
  if (!id) return addNewWorld();
  // After the simulator restarts, the world no longer exists. Create a new one with the same id.
  return worlds.get(id) ?? storeWorld(createWorld(id));
}

export const createWorldCookie = ({ id }: World) => `world=${id}; Path=/; SameSite=Lax; Max-Age=31536000`;
