import { randomBytes } from "node:crypto";
import type { IncomingHttpHeaders } from "node:http";
import { createWorld, type World, type WorldFields } from "../world/World";

/** More than all tests of a run; the oldest makes room. */
const MOST_WORLDS = 500;

const worlds = new Map<string, World>();

const add = (world: World) => {
  const [oldest] = worlds.keys();
  if (worlds.size >= MOST_WORLDS && oldest) worlds.delete(oldest);
  worlds.set(world.id, world);
  return world;
};

export const newWorld = (fields?: Partial<WorldFields>) => add(createWorld(randomBytes(6).toString("hex"), fields));

/** An id from before the simulator was started anew gets a world like the first one. */
export const worldById = (id: string) => worlds.get(id) ?? add(createWorld(id));

export const worldOfCookie = ({ cookie }: IncomingHttpHeaders) => {
  const id = /\bworld=(\w+)/.exec(cookie ?? "")?.[1];
  return id ? worldById(id) : undefined;
};

export const worldCookie = ({ id }: World) => `world=${id}; Path=/; SameSite=Lax; Max-Age=31536000`;
