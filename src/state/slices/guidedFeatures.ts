import { combineReducers, createAction, createSlice, type PayloadAction } from "@reduxjs/toolkit";
import { RATING_PROMPT_STATES, type RatingPromptState } from "#core/states";
import { joinKey } from "#core/text";
import { logoutComplete } from "../actions/account";
import { appStart } from "../actions/app";
import type { ForceOption } from "../actions/ForceOption";
import { initialState } from "../initialState";
import type { GuidedFeatureSchedule } from "../RootState";
import type { ContentRecord, GuidedFeature, PageRecord } from "../types/content";
import { OFFLINE_GUIDED_FEATURES } from "./offlineGuide";

const initial = initialState.app.guidedFeatures;

const active = createSlice({
  name: "guidedFeatures/active",
  initialState: initial.active,
  reducers: {
    /** `scheduleId` is the schedule entry that opens the guide, if there is one. */
    guidedFeatureSetActive: {
      prepare: (featureId: string, scheduleId?: string) => ({ payload: { featureId, scheduleId } }),
      reducer: (_, { payload }: PayloadAction<NonNullable<typeof initial.active>>) => payload,
    },
    guidedFeatureClearActive: () => null,
  },
});

export type GuidedFeatureRecord = ContentRecord<{
  features?: { guidedPage?: { pathRef?: string }; template: string }[];
}> & {
  references?: Record<string, PageRecord>;
};

/** Returns undefined if any page of the guide is missing, or hasn't been completed by the editors. */
function toGuidedFeature({ id, name, path, root, data, references }: GuidedFeatureRecord): GuidedFeature | undefined {
  const pages = data.features?.flatMap(({ guidedPage, template }) => {
    const page = references?.[guidedPage?.pathRef ?? ""];
    return page?.data ? [{ pageKey: joinKey(root, page.id), template }] : [];
  });
  return pages?.length && pages.length === data.features?.length ? { id, name, path, root, pages } : undefined;
}

const addOfflineGuidedFeatures = (features: Record<string, GuidedFeature>) => ({
  ...features,
  ...OFFLINE_GUIDED_FEATURES,
});

const features = createSlice({
  name: "guidedFeatures/features",
  initialState: initial.features,
  reducers: {
    /** If a fetched guide is incomplete, the stored version is kept. */
    fetchGuidedPagesSuccess: (state, { payload }: PayloadAction<GuidedFeatureRecord[]>) => {
      const fetched = payload.flatMap((result) => {
        const key = joinKey(result.root, result.id);
        const feature = toGuidedFeature(result) ?? state[key];
        return feature ? [[key, feature]] : [];
      });
      return { ...OFFLINE_GUIDED_FEATURES, ...Object.fromEntries(fetched) };
    },
  },
  extraReducers: (builder) =>
    builder.addCase(appStart, addOfflineGuidedFeatures).addCase(logoutComplete, addOfflineGuidedFeatures),
});

export type GuidedFeatureScheduleRecord = ContentRecord<
  { active?: boolean; guidedFeature?: { pathRef?: string } } & Omit<GuidedFeatureSchedule, "status" | "guidedFeature">
>;

const schedule = createSlice({
  name: "guidedFeatures/schedule",
  initialState: initial.schedule,
  reducers: {
    /** Stored entries keep their status. New entries without a guide are skipped. */
    fetchGuidedFeatureScheduleSuccess: (state, { payload }: PayloadAction<GuidedFeatureScheduleRecord[]>) => {
      for (const { id, data, references } of payload) {
        const { active: isActive, guidedFeature, ...timing } = data;
        const feature = references?.[guidedFeature?.pathRef ?? ""];
        if (!isActive) delete state[id];
        else if (feature?.root && feature.id) {
          state[id] = {
            status: RATING_PROMPT_STATES.UNSCHEDULED,
            ...state[id],
            guidedFeature: { id: joinKey(feature.root, feature.id), name: feature.name },
            ...timing,
          };
        }
      }
    },
    setScheduledFeatureStatus: {
      prepare: (id: string, status: RatingPromptState) => ({ payload: { id, status } }),
      reducer: (state, { payload: { id, status } }: PayloadAction<{ id: string; status: RatingPromptState }>) => {
        const entry = state[id];
        if (entry) entry.status = status;
      },
    },
  },
});

export const guidedFeatureActions = {
  activeActions: active.actions,
  featureActions: {
    ...features.actions,
    fetchGuidedPages: createAction<ForceOption>("guidedFeatures/features/fetchGuidedPages"),
  },
  scheduleActions: {
    ...schedule.actions,
    fetchGuidedFeatureSchedule: createAction<ForceOption>("guidedFeatures/schedule/fetchSchedule"),
    /** Schedules the guides with these ids, or all of them by default. */
    scheduleAllGuidedFeatures: createAction<string[] | undefined>("guidedFeatures/schedule/scheduleAllGuidedFeatures"),
  },
};

export const guidedFeaturesReducer = combineReducers({
  active: active.reducer,
  features: features.reducer,
  schedule: schedule.reducer,
});
