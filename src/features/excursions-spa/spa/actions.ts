import { createAction } from "@reduxjs/toolkit";
import { ACTION_TYPES } from "#core/actionTypes";
import type { Force } from "#state/actions/Force";
import { plainCreator } from "#state/plainCreator";
import type { ContentRecord } from "#state/shapes/content";

export const populateSpas = plainCreator(ACTION_TYPES.POPULATE_SPAS, (spaData?: ContentRecord) => ({ spaData }));
export const refreshSpaData = createAction<Force>("refreshSpaData");
