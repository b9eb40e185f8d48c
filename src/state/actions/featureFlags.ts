import { ACTION_TYPES } from "#core/actionTypes";
import type { FeatureFlagEntry } from "#core/featureFlagTypes";
import { plainCreator, withError } from "../plainCreator";
import type { ContentResults } from "../shapes/content";

export const refreshFeatureFlags = plainCreator(ACTION_TYPES.REFRESH_FEATURE_FLAGS);
export const loadFeatureFlagsPathSuccess = plainCreator(
  ACTION_TYPES.LOAD_FEATURE_FLAGS_PATH_SUCCESS,
  (featureFlags: ContentResults) => ({ featureFlags }),
);
export const loadFeatureFlagsPathFailure = plainCreator(ACTION_TYPES.LOAD_FEATURE_FLAGS_PATH_FAILURE, withError);
/** Evaluates the list anew; overrides by `updateFeatureFlag` end here. */
export const loadFeatureFlagsSuccess = plainCreator(
  ACTION_TYPES.LOAD_FEATURE_FLAGS_SUCCESS,
  (featureFlags: readonly FeatureFlagEntry[], fleetID: string, shipCode: string | null, roles: readonly string[]) => ({
    featureFlags,
    fleetID,
    shipCode,
    roles,
  }),
);
export const updateFeatureFlag = plainCreator(
  ACTION_TYPES.UPDATE_FEATURE_FLAG,
  (featureFlag: string, value: boolean) => ({ featureFlag, value }),
);
