/*
 * Shows the ship's time from the store and lets a tester replace it with a fixed one. The typed
 * text lives in local state until the button is clicked, then it is parsed, written to the store,
 * and the updates are stopped. The other button starts the refresh again.
 */
import { useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { parseIsoUtc } from "#core/time";
import { shipTimeActions, startRefreshShipTime, stopUpdatingShipTime } from "#state/actions/ship";
import { selectShipDateTime, selectShipTime } from "#state/selectors/ship";
import { FormTextField } from "#ui/fields/FormTextField";
import { ResponsiveGrid } from "#ui/layout/grids";
import { Body2, H3 } from "#ui/text/Typography";
import { DebugButton } from "../testHooks/panelParts";

/**
 * A `datetime-local` input takes its value without a zone or offset, and shows an empty box if the
 * text has one.
 */
const DATE_TIME_INPUT_FORMAT = "yyyy-MM-dd'T'HH:mm:ss";

/** Form that sets the ship's time in the app, to test how the app behaves at that time. */
export function ShipTimePanel() {
  const dispatch = useDispatch();
  const now = useSelector(selectShipDateTime);
  const serverTime = parseIsoUtc(useSelector(selectShipTime).shipDateTime);
  // Read only on the first render, so later changes of the ship's time don't overwrite what the
  // tester is typing.
  const [text, setText] = useState(serverTime.isValid ? serverTime.toFormat(DATE_TIME_INPUT_FORMAT) : "");

  const applyShipTime = () => {
    const time = parseIsoUtc(text);
    // An empty or incomplete input is ignored, and the store keeps its time.
    if (!time.isValid) return;
    // The text and the milliseconds must name the same moment. With the offset 0,
    // "2026-05-10T18:00:00" goes with 1778436000000.
    dispatch(
      shipTimeActions.updateShipTime({
        shipDateTime: text,
        shipTimeMillis: time.toMillis(),
        shipTimeZoneOffset: 0,
      }),
    );
    // Without this, a running update could replace the time just set.
    dispatch(stopUpdatingShipTime());
  };
  return (
    <>
      <H3 margin="0">Server Time: {now?.toFormat("MMMM d, yyyy 'at' h:mm a") ?? "null"}</H3>
      <Body2>Enter time in box, and click "Set static ship time" to fix the time of the device.</Body2>
      <ResponsiveGrid>
        <FormTextField
          id="staticShipTime"
          label="Ship time"
          type="datetime-local"
          step="1"
          displayMargin={false}
          value={text}
          onChange={({ target }) => setText(target.value)}
        />
        <DebugButton onClick={applyShipTime}>Set static ship time</DebugButton>
        <DebugButton onClick={() => dispatch(startRefreshShipTime(true))}>Restore Server Time</DebugButton>
      </ResponsiveGrid>
    </>
  );
}
