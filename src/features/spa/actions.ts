import { createAction } from "@reduxjs/toolkit";
import { ACTION_TYPES } from "#core/actionTypes";
import type { ForceOption } from "#state/actions/ForceOption";
import { createFlatAction } from "#state/createFlatAction";
import type { ContentRecord } from "#state/types/content";

export const populateSpas = createFlatAction(ACTION_TYPES.POPULATE_SPAS, (spaData?: ContentRecord) => ({ spaData }));
export const refreshSpaData = createAction<ForceOption>("refreshSpaData");
