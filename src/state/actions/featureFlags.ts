import { ACTION_TYPES } from "#core/actionTypes";
import type { FeatureFlagEntry } from "#core/featureFlags/featureFlagTypes";
import { createFlatAction, toErrorPayload } from "../createFlatAction";
import type { ContentResults } from "../types/content";

export const refreshFeatureFlags = createFlatAction(ACTION_TYPES.REFRESH_FEATURE_FLAGS);
export const loadFeatureFlagsPathSuccess = createFlatAction(
  ACTION_TYPES.LOAD_FEATURE_FLAGS_PATH_SUCCESS,
  (featureFlags: ContentResults) => ({ featureFlags }),
);
export const loadFeatureFlagsPathFailure = createFlatAction(
  ACTION_TYPES.LOAD_FEATURE_FLAGS_PATH_FAILURE,
  toErrorPayload,
);
/** Evaluates the downloaded list of flags. This removes all overrides made with `updateFeatureFlag`. */
export const loadFeatureFlagsSuccess = createFlatAction(
  ACTION_TYPES.LOAD_FEATURE_FLAGS_SUCCESS,
  (featureFlags: readonly FeatureFlagEntry[], fleetID: string, shipCode: string | null, roles: readonly string[]) => ({
    featureFlags,
    fleetID,
    shipCode,
    roles,
  }),
);
export const updateFeatureFlag = createFlatAction(
  ACTION_TYPES.UPDATE_FEATURE_FLAG,
  (featureFlag: string, value: boolean) => ({ featureFlag, value }),
);
