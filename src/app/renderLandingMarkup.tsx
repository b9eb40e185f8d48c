import { configureStore } from "@reduxjs/toolkit";
import { renderToStaticMarkup } from "react-dom/server";
import { Provider } from "react-redux";
import { StaticRouter } from "react-router";
import { AdobeAnalyticsProvider } from "#analytics/AdobeAnalyticsProvider";
import { LandingPage } from "#features/identity/signIn/LandingPage";
import { initialState } from "#state/initialState";

/**
 * Renders the landing page for a new guest as HTML. The build adds the HTML to the page so that guests see it before
 * the app's JavaScript has loaded.
 */
export const renderLandingMarkup = () =>
  renderToStaticMarkup(
    <Provider store={configureStore({ reducer: (state = initialState) => state })}>
      <StaticRouter location="/landing">
        <AdobeAnalyticsProvider>
          <LandingPage />
        </AdobeAnalyticsProvider>
      </StaticRouter>
    </Provider>,
  );
