/*
 * Renders an uncontrolled form whose path is read only at the moment of submission, so no React
 * state follows the typing. The submit handler takes the value out of the form and hands it to the
 * app's link handler.
 */
import type { FormEvent } from "react";
import { useLinkHandler } from "#ui/hooks/useLinkHandler";
import { Body2 } from "#ui/text/Typography";
import { DebugButton } from "./panelParts";

/** Form that opens the page with a given path. */
export function RoutesDebugPanel() {
  const openLink = useLinkHandler();
  const openRoute = (event: FormEvent<HTMLFormElement>) => {
    // Without this, the browser would submit the form itself and load a new page, which discards
    // the app's in-memory state.
    event.preventDefault();
    // `FormData` finds the input by its `name`, so the two must stay equal. `get` may return a
    // string, a file or null, hence `String`.
    openLink(String(new FormData(event.currentTarget).get("newRoute")), "/");
  };
  return (
    <>
      <Body2>
        This feature is intended for testing <b>INTERNAL</b> routes only, so please do not attempt to access routes
        outside the application. If the route you wish to access is protected by a feature flag, please enable that flag
        first. <br />
        If the route is not found, you will be redirected to the the application's home page.
        <br /> Remember to add '/' at the beginning of the route.
      </Body2>
      <form id="routes-form" onSubmit={openRoute} style={{ display: "flex", flexWrap: "wrap", alignItems: "center" }}>
        <label htmlFor="newRoute">Route:&nbsp;</label>
        <input
          id="newRoute"
          name="newRoute"
          defaultValue="/"
          autoCapitalize="none"
          autoComplete="off"
          spellCheck={false}
          style={{ flex: "0 1 20rem", minWidth: 0, font: "inherit", minHeight: "2.75rem", marginRight: "1rem" }}
        />
        <DebugButton type="submit">Go to page</DebugButton>
      </form>
    </>
  );
}
