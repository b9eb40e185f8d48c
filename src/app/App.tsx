import { CacheProvider, ThemeProvider } from "@emotion/react";
import { Provider } from "react-redux";
import { unstable_HistoryRouter as HistoryRouter } from "react-router";
import { AdobeAnalyticsProvider } from "#analytics/AdobeAnalyticsProvider";
import { FontsLoadedRerender } from "#brand/fonts/FontsLoadedRerender";
import { FLEET_CODE } from "#core/settings";
import { LocaleProvider } from "#ui/LocaleProvider";
import { ToastHost } from "#ui/overlays/toasts/ToastHost";
import { AppFrame } from "./frame/AppFrame";
import type { AppStore } from "./store/configureAppStore";
import type { AppHistory } from "./store/router";
import { styleCache } from "./styleCache";

interface AppProps {
  store: AppStore;
  history: AppHistory;
}

const theme = { mode: FLEET_CODE };

export function App({ store, history }: AppProps) {
  return (
    <Provider store={store}>
      <LocaleProvider>
        <CacheProvider value={styleCache}>
          <ThemeProvider theme={theme}>
            <FontsLoadedRerender>
              <HistoryRouter history={history as never}>
                <AdobeAnalyticsProvider>
                  <AppFrame history={history} />
                  <ToastHost />
                </AdobeAnalyticsProvider>
              </HistoryRouter>
            </FontsLoadedRerender>
          </ThemeProvider>
        </CacheProvider>
      </LocaleProvider>
    </Provider>
  );
}
