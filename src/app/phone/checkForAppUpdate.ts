import { createAsyncThunk } from "@reduxjs/toolkit";
import { logAnalyticsEvent } from "#analytics/analyticsService";
import { logApp } from "#core/loggers";
import { getPlugin } from "#native/bridge";
import type { RootState } from "#state/RootState";
import { appUpdateActions } from "#state/slices/modals";

interface AppUpdatePlugin {
  getAppUpdateInfo(): Promise<{ updateAvailability: number }>;
}

const UPDATE_AVAILABLE = 2;

/** If the app store has a new version, asks the guest to install it. */
export const checkForAppUpdate = createAsyncThunk<void, void, { state: RootState }>(
  "checkForAppUpdate",
  async (_, { dispatch, getState }) => {
    const plugin = getPlugin<AppUpdatePlugin>("AppUpdate");
    if (!plugin) return;
    logApp("check for app updates");
    if (!getState().app.featureFlags.FORCED_UPDATE) return;
    try {
      const { updateAvailability } = await plugin.getAppUpdateInfo();
      if (updateAvailability === UPDATE_AVAILABLE) {
        logApp("app update detected");
        logAnalyticsEvent("APP_UPDATE_ALERT_SUCCESS");
        dispatch(appUpdateActions.showAlert());
      } else {
        logApp("no app update detected");
        dispatch(appUpdateActions.hideAlert());
      }
    } catch (error) {
      logApp("app update error", error);
      logAnalyticsEvent("APP_UPDATE_ALERT_FAILURE");
      dispatch(appUpdateActions.hideAlert());
    }
  },
);
