import { randomBytes } from "node:crypto";
import type { IncomingHttpHeaders } from "node:http";
import { createWorld, type World, type WorldFields } from "../world/World";

/** More than all tests of a run; the oldest makes room. */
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

/** The world that an address names, else the browser's own, else a new one. */
export function findOrCreateWorld({ cookie }: IncomingHttpHeaders, id = /\bworld=(\w+)/.exec(cookie ?? "")?.[1]) {
  if (!id) return addNewWorld();
  // An id from before the simulator was started anew gets a world like the first one.
  return worlds.get(id) ?? storeWorld(createWorld(id));
}

export const createWorldCookie = ({ id }: World) => `world=${id}; Path=/; SameSite=Lax; Max-Age=31536000`;
