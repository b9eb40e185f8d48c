import type { RootState } from "#state/RootState";

/** Triggering actions, each with the path of the page that dispatched it. */
const triggerPages = new WeakMap<object, string | undefined>();

export function rememberTriggerPage(action: object, { router }: RootState) {
  // If the app dispatches the same action again, it still belongs to the page where the guest tapped.
  if (!triggerPages.has(action)) triggerPages.set(action, router.location?.pathname);
}

/**
 * Whether the guest is still on the page that dispatched the action. If not, a late response must not navigate to
 * another page. `createApiEpic` calls `rememberTriggerPage` for its triggers.
 */
export const isStillOnTriggerPage = (action: object, { router }: RootState) =>
  triggerPages.get(action) === router.location?.pathname;
