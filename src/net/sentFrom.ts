import type { RootState } from "#state/RootState";

/** From which page each trigger of a call was sent. */
const pages = new WeakMap<object, string | undefined>();

export function rememberTriggerPage(action: object, { router }: RootState) {
  // One that is sent again by itself still belongs to the page of the press.
  if (!pages.has(action)) pages.set(action, router.location?.pathname);
}

/** A guest who has left the page meanwhile isn't led on by a late answer. `createApiEpic` remembers it for its calls. */
export const isStillOnTriggerPage = (action: object, { router }: RootState) =>
  pages.get(action) === router.location?.pathname;
