import { createAction } from "@reduxjs/toolkit";
import type { AppMessages } from "#brand/messages/appMessages";
import { ACTION_TYPES } from "#core/actionTypes";
import { createFlatAction } from "../createFlatAction";

export const setScrollToIndex = createFlatAction(ACTION_TYPES.SET_SCROLL_TO_INDEX, (key: string, index: number) => ({
  key,
  index,
}));
export const clearScrollToIndex = createFlatAction(ACTION_TYPES.CLEAR_SCROLL_TO_INDEX, (key: string) => ({ key }));

/** Registers a callback that runs when the guest pulls the page down to refresh it. */
export const pullRefreshAddCallback = createFlatAction(
  ACTION_TYPES.PULL_REFRESH_ADD_CALLBACK,
  (id: string, callback: () => void) => ({ id, callback }),
);
export const pullRefreshRemoveCallback = createFlatAction(ACTION_TYPES.PULL_REFRESH_REMOVE_CALLBACK);

export const setPageTitle = createAction<string | null | undefined>("page title/setPageTitle");

export const setDeviceToMobile = createFlatAction(ACTION_TYPES.SET_DEVICE_TO_MOBILE, (isMobile: boolean) => ({
  isMobile,
}));
export const resetDeviceType = createFlatAction(ACTION_TYPES.RESET_DEVICE_TYPE);
export const updateDayStart = createFlatAction(ACTION_TYPES.UPDATE_DAY_START);
export const updateTimeSetting = createFlatAction(ACTION_TYPES.UPDATE_TIME_SETTING, (is24Hour: boolean) => ({
  is24Hour,
}));
export const setLocale = createFlatAction(ACTION_TYPES.SET_LOCALE, (locale: string, messages?: AppMessages) => ({
  payload: { locale, messages },
}));

export const incrementEnableDebug = createFlatAction(ACTION_TYPES.INCREMENT_DEBUG_ENABLE_COUNT);
export const toggleDebugWidget = createFlatAction(ACTION_TYPES.TOGGLE_DEBUG_WIDGET);
