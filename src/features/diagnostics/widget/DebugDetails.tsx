/*
 * Shows the app's live state to testers and offers buttons that dispatch lifecycle actions such as
 * reset, start, resume and logout. The component subscribes to the whole Redux state and derives
 * from it the summary, the waiting list, the error and action logs and the state tree. The tree
 * uses a masked copy that may lag behind, while the summary and the copy buttons use the current
 * state. The version arrives asynchronously and is shared by the summary and the copied debug
 * text.
 */
import styled from "@emotion/styled";
import { DateTime } from "luxon";
import { useDeferredValue, useMemo } from "react";
import { useDispatch, useSelector } from "react-redux";
import { environmentName } from "#core/environmentName";
import { logout } from "#state/actions/account";
import { appResume, appStart, resetState } from "#state/actions/app";
import { refreshShip } from "#state/actions/ship";
import type { RootState } from "#state/RootState";
import { selectUserDetails } from "#state/selectors/account";
import { selectNetworkState, selectWaiting } from "#state/selectors/app";
import { selectUserFeatureState } from "#state/selectors/featureState";
import { selectShipDateTime } from "#state/selectors/ship";
import { Button } from "#ui/buttons/Button";
import { ButtonGroup } from "#ui/buttons/ButtonGroup";
import { alertOnCopy, CopyToClipboard, CopyToClipboardButton } from "../CopyToClipboard";
import { formatDateTime } from "../formatDateTime";
import { RecordTree } from "../RecordTree";
import { useAppVersion } from "../useAppVersion";
import { debugInfoText } from "./debugInfoText";
import { appStateJson, maskCredentials } from "./maskCredentials";

/** Content of the debug panel. Mount it only while the panel is open, because every state change re-renders it. */
export function DebugDetails() {
  const dispatch = useDispatch();
  const state = useSelector((rootState: RootState) => rootState);
  // Masking copies the whole state, which is slow. Defer it so that the app stays responsive.
  const deferredState = useDeferredValue(state);
  // When the state changes, React first renders with the previous deferred value. The memo then
  // returns the earlier copy, and masking runs only in the later background render. Without the
  // memo, both renders would mask.
  const maskedState = useMemo(() => maskCredentials(deferredState), [deferredState]);
  // The trailing dots mark a version that is still being read. They disappear once the hook has
  // its result.
  const version = useAppVersion("local (-) ...");
  // The keys are the visible labels as well as the React keys, and are shown in this order. "Local
  // Time" is taken during render, so it moves on only when the component renders again.
  const appInfo = {
    "Build/Version": version,
    "Feature State": selectUserFeatureState(state),
    Network: selectNetworkState(state),
    Environment: environmentName(),
    "Server Time": formatDateTime(selectShipDateTime(state)),
    "Local Time": formatDateTime(DateTime.now()),
  };
  // Takes the user name from the state before logging out and passes it along with the login page
  // as target.
  const signOut = () => dispatch(logout({ target: "/login", emailAddress: selectUserDetails(state).userName }));
  // The reset has to be dispatched first, so that the start follows it. In reverse order, the
  // reset would come after the start.
  const resetAndRestartApp = () => {
    dispatch(resetState());
    dispatch(appStart());
  };
  // The copy buttons get functions instead of finished texts, so rendering this component doesn't
  // build the texts on every state change.
  return (
    <Sections>
      <section>
        <InfoList>
          {Object.entries(appInfo).map(([name, value]) => (
            <li key={name}>
              {name}: {value}
            </li>
          ))}
        </InfoList>
        <CopyToClipboard
          component={CopyToClipboardButton}
          text={() => debugInfoText(state, version)}
          onCopy={alertOnCopy("Copied to clipboard")}
        />
      </section>
      <section>
        Waiting for:
        <RecordTree value={selectWaiting(state)} />
      </section>
      <section>
        Errors:
        <RecordTree value={state.debug.errorLog} />
      </section>
      <section>
        Last 100 actions:
        <RecordTree value={state.debug.actionLog} />
      </section>
      <section>
        Full State:{" "}
        <CopyToClipboard
          component={CopyToClipboardButton}
          text={() => appStateJson(state)}
          onCopy={alertOnCopy("Copied app state to clipboard")}
        />
        <RecordTree value={maskedState} isOpen foldTextsFrom={20} />
      </section>
      <ButtonGroup>
        <Button kind="remove" onClick={() => dispatch(resetState())}>
          Reset App
        </Button>
        <Button kind="remove" onClick={() => dispatch(refreshShip())}>
          Refresh ship
        </Button>
      </ButtonGroup>
      <ButtonGroup>
        <Button kind="remove" onClick={() => dispatch(appStart())}>
          App Start
        </Button>
        <Button kind="remove" onClick={() => dispatch(appResume())}>
          App Resume
        </Button>
      </ButtonGroup>
      <ButtonGroup>
        <Button kind="remove" onClick={resetAndRestartApp}>
          Reset and App Start
        </Button>
        <Button kind="remove" onClick={signOut}>
          Logout Remember Me
        </Button>
      </ButtonGroup>
    </Sections>
  );
}

/**
 * These constants may stand below the component, because they are read only when it renders, after
 * the module has been evaluated.
 */
const Sections = styled.div({
  display: "grid",
  gridTemplateColumns: "minmax(0, 1fr)",
  gap: "1rem",
  // Leave room for the toggle button at the top.
  padding: "1.5rem 1rem 1rem",
  color: "black",
  fontSize: "0.875rem",
});

const InfoList = styled.ul({ margin: "0 0 0.5rem", paddingLeft: "1.25rem" });
