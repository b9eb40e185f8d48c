/*
 * Lets a tester start the survey SDK, change its log level, open a form by ID, and schedule a
 * notification that leads to an excursion survey. The main panel shows the SDK object and the
 * store's survey state side by side, and changes the latter by dispatching actions. The form test
 * calls the SDK directly. The notification test builds a real survey notification from the store,
 * replaces its timing and ID, schedules it, and then records its destination in the store. Results
 * of both tests go to the app log, and the notification test also shows toasts.
 */
import { useState } from "react";
import { useDispatch, useSelector, useStore } from "react-redux";
import { useIntl } from "#brand/useIntl";
import { logApp } from "#core/loggers";
import { parseIsoUtc } from "#core/time";
import { getSurveyAccount, getSurveySdk } from "#native/getSurveySdk";
import { addNotificationDestination } from "#state/actions/notifications";
import { medalliaActions } from "#state/actions/surveys";
import { openErrorToastMessage, openSuccessToastMessage } from "#state/actions/toasts";
import { buildShorexSurveyNotification } from "#state/buildShorexSurveyNotification";
import type { RootState } from "#state/RootState";
import { departureTimeText } from "#state/rules/departures";
import { selectPrincipal } from "#state/selectors/account";
import { selectShipDateTime } from "#state/selectors/ship";
import { FormTextField } from "#ui/fields/FormTextField";
import { Divider } from "#ui/layout/boxes";
import { Body2, H3, H5 } from "#ui/text/Typography";
import { scheduleTestNotification } from "../notifications/scheduleTestNotification";
import { createTestNotificationId, getTestNotificationTiming } from "../notifications/testNotification";
import { DebugSelect } from "./DebugSelect";
import { DebugButton } from "./panelParts";

/** Buttons that test the survey SDK, a survey form, and the notification that links to a survey. */
export function SurveyDebugPanel() {
  const dispatch = useDispatch();
  const { initialized, logLevel } = useSelector((state: RootState) => state.cruise.medallia);
  // This is a plain read during render, not a subscription. If the SDK appears later, the panel
  // shows it only after something else causes a render.
  const surveySdk = getSurveySdk();
  // The displayed log level is the one in the store, else the SDK's `OFF` entry, else
  // "unavailable". Without an SDK the list of levels is empty.
  return (
    <>
      <H3 margin="0">SDK</H3>
      <Body2>{surveySdk ? "window.medalliaDigital is present" : "No window.medalliaDigital object"}</Body2>
      <Body2>Medallia initialized? {initialized ? "yes" : "no"}</Body2>
      {surveySdk && (
        <DebugButton onClick={() => dispatch(medalliaActions.initializeMedallia())}>
          Attempt Initialize Medallia SDK
        </DebugButton>
      )}
      <Divider />
      <H3 margin="0">Debugging</H3>
      <Body2>Log Level: {logLevel ?? surveySdk?.logLevel.OFF ?? "unavailable"}</Body2>
      <DebugSelect
        label="Set Log Level:"
        value={logLevel}
        options={Object.entries(surveySdk?.logLevel ?? {}).map(([value, title]) => ({ value, title }))}
        onChoose={(level) => dispatch(medalliaActions.setLogLevel(level))}
      />
      <Divider />
      <H3 margin="0">Testing</H3>
      <SurveyFormTest />
      <SurveyNotificationTest />
    </>
  );
}

function SurveyFormTest() {
  // The configured form ID is only the initial value. Later changes to the account don't overwrite
  // what the tester has typed.
  const [formId, setFormId] = useState(getSurveyAccount().formId ?? "");
  const surveySdk = getSurveySdk();

  const showForm = () => {
    // The button is shown even without an SDK, so the handler has to check before it calls
    // `showForm`.
    if (!surveySdk) {
      window.alert("medallia not present");
      logApp("No medallia: ", surveySdk);
      return;
    }
    logApp("medallia is present, trying to show form");
    surveySdk.showForm(
      formId,
      () => logApp("Form completed"),
      (error) => logApp("ERROR:", error),
    );
  };

  return (
    <>
      <H5 component="h4" margin="0">
        Form
      </H5>
      <FormTextField
        id="surveyFormId"
        label="Form Id:"
        displayMargin={false}
        value={formId}
        onChange={({ target }) => setFormId(target.value)}
      />
      <DebugButton onClick={showForm}>Show Medallia Form</DebugButton>
    </>
  );
}

function SurveyNotificationTest() {
  const intl = useIntl();
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  const excursions = useSelector((state: RootState) => state.cruise.allCruiseShorex);
  // Flattens excursions grouped by day into `[id, excursion]` pairs. For example, `{ d1: { A: x },
  // d2: { B: y } }` becomes `[["A", x], ["B", y]]`.
  const departures = Object.values(excursions).flatMap((day) => Object.entries(day));
  // The text field and the select both write this value, so an ID can be typed or chosen.
  const [departureId, setDepartureId] = useState("");

  const scheduleSurveyNotification = async () => {
    // With no match, the empty array leaves `id` undefined and the handler stops silently. This
    // covers an empty field and an unknown ID. Spaces around a typed ID are ignored.
    const [id, excursion] = departures.find(([key]) => key === departureId.trim()) ?? [];
    if (!id) return;
    logApp("Selected excursion", excursion);
    try {
      // Reads the state at the time of the click, so the component needn't subscribe to the whole
      // store.
      const state = store.getState();
      const now = selectShipDateTime(state) ?? undefined;
      const baseNotification = buildShorexSurveyNotification(
        {
          idTourDprt: id,
          dateDprt: now?.toISODate() ?? undefined,
          timeDprt: now,
          // Any value except 0 works, because the notification's time is replaced below.
          duration: -0.2,
          bookedUsers: [selectPrincipal(state) ?? ""],
        },
        state,
        intl,
      );
      logApp("Base notification:", baseNotification);
      if (!baseNotification) throw new Error("There is no survey for this excursion");
      // `notifyTime` is split off because it belongs in the notification's `data`, while the other
      // timing fields go on its top level.
      const { notifyTime, ...timing } = getTestNotificationTiming(1);
      // The order of the spreads matters: the test timing and the new ID must come after the base
      // fields to replace them. `data` is merged rather than replaced, so its other entries, such
      // as `destination`, survive.
      const notification = {
        ...baseNotification,
        ...timing,
        id: createTestNotificationId(),
        data: { ...baseNotification.data, notifyTime },
      };
      logApp("Setting notification:", notification);
      await scheduleTestNotification(notification);
      // Runs only after scheduling has succeeded, and uses the same ID as the scheduled
      // notification. If scheduling rejects, no destination is stored.
      dispatch(addNotificationDestination(notification.id, baseNotification.data.destination ?? ""));
      dispatch(openSuccessToastMessage(`Notification for survey for excursion ${id} scheduled`));
    } catch (error) {
      // An excursion without a survey and a failed scheduling call both end here. The toast stays
      // general, and the log entry below holds the actual error.
      dispatch(
        openErrorToastMessage(`Survey notification scheduling for excursion ${id} failed, see AppLog for details.`),
      );
      logApp("Setting notification error:", error);
    }
  };

  return (
    <>
      <H5 component="h4" margin="0">
        Notifications
      </H5>
      <FormTextField
        id="surveyDepartureId"
        label="DepartureId:"
        displayMargin={false}
        value={departureId}
        onChange={({ target }) => setDepartureId(target.value)}
      />
      <DebugSelect
        label="Select Excursion:"
        noneLabel="Select an excursion"
        value={departureId}
        options={departures.map(([id, { nameExcursion, departure }]) => ({
          value: id,
          title: `${id} - ${nameExcursion} - ${parseIsoUtc(departure.dateDprt).toFormat("M/d/yyyy")} ${departureTimeText(intl)(departure)}`,
        }))}
        onChoose={setDepartureId}
      />
      <DebugButton onClick={scheduleSurveyNotification}>Set Medallia Shorex Notification</DebugButton>
    </>
  );
}
