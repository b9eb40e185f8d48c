import { createAction } from "@reduxjs/toolkit";
import type { ForceOption } from "./ForceOption";

export const fetchAnchorPageAction = createAction("cms/fetchAnchorPage", (root: string, id: string) => ({
  payload: { id, root },
}));

/** Loads the home page's content and the recommended crew appreciation from the content service. */
export const getHomePageV2Content = createAction<ForceOption>("getHomePageV2Content");
