/*
 * Gives testers direct access to anchor pages and guided features held in the store. The dropdowns
 * look up the chosen key in the collection and either navigate to its page or make the feature
 * active. The table below shows one row per schedule entry, coloured by status, with buttons to
 * schedule or unschedule it. The panel holds no local state: each action is dispatched, and the
 * rows change when the store does.
 */
import type { ReactNode } from "react";
import { useDispatch, useSelector } from "react-redux";
import { RATING_PROMPT_STATES } from "#core/states";
import { fillPath } from "#net/fillPath";
import { routerPush } from "#state/actions/router";
import type { GuidedFeatureSchedule, RootState } from "#state/RootState";
import { selectActiveGuidedFeature, selectAnchorPageCollection, selectGuidedFeatureList } from "#state/selectors/app";
import { selectNextBooking } from "#state/selectors/bookings";
import { guidedFeatureActions } from "#state/slices/guidedFeatures";
import { Button } from "#ui/buttons/Button";
import { BellIcon } from "#ui/icons/BellIcon";
import { CloseIcon } from "#ui/icons/CloseIcon";
import { Divider } from "#ui/layout/boxes";
import { BorderedTable } from "#ui/lists/BorderedTable";
import { H3 } from "#ui/text/Typography";
import { Tooltip } from "#ui/tooltips/Tooltip";
import { RecordTree } from "../RecordTree";
import { DebugSelect } from "./DebugSelect";
import { formatGuideTiming } from "./formatGuideTiming";
import { DebugButton, HorizontalOverflow } from "./panelParts";

const { activeActions, featureActions, scheduleActions } = guidedFeatureActions;
const { UNSCHEDULED } = RATING_PROMPT_STATES;

/**
 * Row backgrounds by schedule status. The keys are plain strings, so the compiler does not report
 * a missing status; the row falls back to white for one that is not listed.
 */
const STATUS_COLORS: Record<string, string> = {
  SCHEDULED: "yellow",
  COMPLETED: "lightgreen",
  // A light red so that black text is readable.
  DISMISSED: "#ff5c5c",
  OPENED: "gold",
  UNSCHEDULED: "lightgrey",
};

/**
 * Dropdowns that open an anchor page or guided feature from the content service, and a table that schedules the guided
 * features.
 */
export function AnchorPagesGuidedFeaturesPanel() {
  const dispatch = useDispatch();
  const pages = useSelector(selectAnchorPageCollection);
  const features = useSelector(selectGuidedFeatureList);
  const activeFeature = useSelector(selectActiveGuidedFeature);
  // Entries are keyed by the id that the schedule actions expect, which is why the rows receive
  // the key along with the entry.
  const schedule = useSelector((state: RootState) => state.app.guidedFeatures.schedule);

  // Dispatches one status change per entry, including those already unscheduled. The entries stay
  // in the schedule with a new status, since nothing here removes them.
  const unscheduleAll = () => {
    for (const id of Object.keys(schedule)) dispatch(scheduleActions.setScheduledFeatureStatus(id, UNSCHEDULED));
  };
  return (
    <>
      <H3 margin="0">Page Collections</H3>
      <RecordTree name="Page Collection" value={pages} />
      <DebugSelect
        label="Check Anchor Page"
        noneLabel="None"
        options={Object.keys(pages)}
        onChoose={(key) => {
          // The dropdown returns a key of the collection, not a page id. The path needs the root
          // and id of the page behind that key, and a key without a page is ignored.
          const page = pages[key];
          if (page) dispatch(routerPush(fillPath("/content/:root/pages/:id", { root: page.root, id: page.id })));
        }}
      />
      <Divider />
      <H3 margin="0">Guided Features</H3>
      <RecordTree name="Guided Features" value={features} />
      <DebugSelect
        label="Active Guided Feature"
        noneLabel="Inactive"
        value={activeFeature?.featureId}
        options={Object.keys(features)}
        onChoose={(key) => dispatch(activeActions.guidedFeatureSetActive(key))}
      />
      <DebugSelect
        label="Check Guide Page"
        noneLabel="None"
        options={Object.keys(features)}
        onChoose={(key) => {
          // Same lookup as for anchor pages, but the path has a guide segment. Viewing a guide
          // this way does not make it the active feature; the dropdown above does that.
          const feature = features[key];
          if (feature)
            dispatch(routerPush(fillPath("/content/:root/guide/:id", { root: feature.root, id: feature.id })));
        }}
      />
      <DebugButton onClick={() => dispatch(featureActions.fetchGuidedPages())}>Fetch Guided Features</DebugButton>
      <Divider />
      <H3 margin="0">Guided Features Schedule</H3>
      <HorizontalOverflow>
        <BorderedTable>
          <thead>
            <tr>
              <th>Name</th>
              <th>From</th>
              <th>
                Days +/- (time)
                <br />
                Date
              </th>
              <th>Status</th>
              <th>
                <IconActionButton icon={<CloseIcon />} label="Unschedule All" onPress={unscheduleAll} />
              </th>
              <th>
                <IconActionButton
                  icon={<BellIcon />}
                  label="Schedule All"
                  onPress={() => dispatch(scheduleActions.scheduleAllGuidedFeatures())}
                />
              </th>
            </tr>
          </thead>
          <tbody>
            {Object.entries(schedule).map(([id, entry]) => (
              <ScheduleStatusRow key={id} id={id} entry={entry} />
            ))}
          </tbody>
        </BorderedTable>
      </HorizontalOverflow>
    </>
  );
}

/**
 * Renders one schedule entry. The next booking is read here because the timing text is worked out
 * from the entry and the booking together.
 */
function ScheduleStatusRow({ id, entry }: { id: string; entry: GuidedFeatureSchedule }) {
  const dispatch = useDispatch();
  const booking = useSelector(selectNextBooking);
  const { guidedFeature, from, status } = entry;
  // Decides which button works, so exactly one of the two is enabled. A DISMISSED or COMPLETED
  // feature, for example, has to be unscheduled before it can be scheduled again.
  const isUnscheduled = status === UNSCHEDULED;
  // The timing lines also serve as React keys, so the lines for one entry must differ from each
  // other. The schedule button passes a list with just this id, whereas the button in the table
  // header passes no list.
  return (
    <tr style={{ background: STATUS_COLORS[status] ?? "white" }}>
      <td>{guidedFeature.name}</td>
      <td>{from}</td>
      <td>
        {formatGuideTiming(entry, booking).map((line) => (
          <div key={line}>{line}</div>
        ))}
      </td>
      <td>{status}</td>
      <td>
        <IconActionButton
          icon={<CloseIcon />}
          label={`Unschedule: ${guidedFeature.name}`}
          disabled={isUnscheduled}
          onPress={() => dispatch(scheduleActions.setScheduledFeatureStatus(id, UNSCHEDULED))}
        />
      </td>
      <td>
        <IconActionButton
          icon={<BellIcon />}
          label={`Schedule: ${guidedFeature.name}`}
          disabled={!isUnscheduled}
          onPress={() => dispatch(scheduleActions.scheduleAllGuidedFeatures([id]))}
        />
      </td>
    </tr>
  );
}

interface IconActionButtonProps {
  icon: ReactNode;
  /**
   * Used as both tooltip and accessible name, because the button shows nothing but an icon. Rows
   * put the feature name in it to tell their buttons apart.
   */
  label: string;
  disabled?: boolean;
  onPress: () => void;
}

const IconActionButton = ({ icon, label, disabled, onPress }: IconActionButtonProps) => (
  <Tooltip title={label}>
    <Button type="button" kind="icon" aria-label={label} disabled={disabled} onClick={onPress}>
      {icon}
    </Button>
  </Tooltip>
);
