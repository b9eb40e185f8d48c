import { configureStore } from "@reduxjs/toolkit";
import { renderToStaticMarkup } from "react-dom/server";
import { Provider } from "react-redux";
import { StaticRouter } from "react-router";
import { AdobeAnalyticsProvider } from "#analytics/AdobeAnalyticsProvider";
import { LandingPage } from "#features/identity/signIn/LandingPage";
import { initialState } from "#state/initialState";

/** The landing page as a new guest sees it first. The build lays it into the page, so that it stands before the script. */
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
