import { createAction } from "@reduxjs/toolkit";
import type { ForceOption } from "./ForceOption";

export const fetchAnchorPageAction = createAction("cms/fetchAnchorPage", (root: string, id: string) => ({
  payload: { id, root },
}));

/** Everything on the home page that the editors write, and what the crew is usually given. */
export const getHomePageV2Content = createAction<ForceOption>("getHomePageV2Content");
