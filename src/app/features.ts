import type { AppEpic } from "#net/EpicDependencies";
import { epics as netEpics } from "#net/epics";
import type { Slices } from "#state/Slices";

interface Feature {
  reducers?: Slices;
  epics?: readonly AppEpic[];
}

/** What the features give to the state tree and to the root epic. Their screens stand in the route table. */
export const features: readonly Feature[] = [{ epics: netEpics }];
