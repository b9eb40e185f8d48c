import type { Page } from "@playwright/test";

/** Dispatches an action in the app's store. */
export const dispatchAction = (page: Page, action: object) =>
  page.evaluate((dispatched) => {
    const { store } = window.testHooks as { store: { dispatch(action: object): void } };
    store.dispatch(dispatched);
  }, action);
