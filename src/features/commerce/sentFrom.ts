import type { RootState } from "#state/RootState";

/** From which page each of these was sent: a guest who has left it isn't led on by a late answer. */
const pages = new WeakMap<object, string | undefined>();

export function rememberPage(action: object, { router }: RootState) {
  // One that is sent again by itself still belongs to the page of the press.
  if (!pages.has(action)) pages.set(action, router.location?.pathname);
}

export const isStillThere = (action: object, { router }: RootState) => pages.get(action) === router.location?.pathname;
