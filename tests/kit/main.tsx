/*
 * Starts the component kit in the browser and decides what it shows. With a page parameter in the
 * query, a single page example fills the window; otherwise Kit shows a menu and the section named
 * by the address's hash. Both run inside the same providers, on a store whose state is fixed
 * except for its forms. Menu links change only the hash, and a listener in Kit turns that change
 * into state, so sections switch without a reload.
 */
import "#brand/fonts/QMR.css";
import "#brand/fonts/VRX.css";
import "#brand/fonts/LKQ.css";
import styled from "@emotion/styled";
import { configureStore, type UnknownAction } from "@reduxjs/toolkit";
import { useEffect, useState } from "react";
import { createRoot } from "react-dom/client";
import { Provider } from "react-redux";
import { MemoryRouter } from "react-router";
import { AdobeAnalyticsProvider } from "#analytics/AdobeAnalyticsProvider";
import { brandTheme } from "#brand/theme/brandTheme";
import { formReducer } from "#forms/formReducer";
import { initialState } from "#state/initialState";
import { LocaleProvider } from "#ui/LocaleProvider";
import { PageColumn } from "#ui/layout/PageColumn";
import { ToastHost } from "#ui/overlays/toasts/ToastHost";
import { H1 } from "#ui/text/Typography";
import { Buttons } from "./buttons";
import { Cards } from "./cards";
import { Dialogs } from "./dialogs";
import { Forms } from "./forms";
import { Lists } from "./lists";
import { Navigation } from "./navigation";
import { Notices } from "./notices";
import { Pages, pageExamples } from "./pageExamples";
import { Pictures } from "./pictures";
import { Planner } from "./planner";
import { Purchases } from "./purchases";
import { Texts } from "./texts";

/**
 * Each key is used as the menu text, the link's hash and the page heading, and the order here is
 * the menu's order. Renaming a key changes the section's address. Pages must stay, because it is
 * the default and the fallback.
 */
const sections = {
  Pages,
  Texts,
  Buttons,
  Cards,
  Lists,
  Forms,
  Navigation,
  Dialogs,
  Notices,
  Planner,
  Purchases,
  Pictures,
};

/**
 * The icon's name also becomes the id and the name, so createChip("Spa", "spa") has the id "spa".
 * Two chips with the same icon would share an id.
 */
const createChip = (label: string, icon: string) => ({
  id: icon,
  name: icon,
  label,
  link: "/",
  icon,
  page: "Itinerary",
});

/** Store state that some components read directly. */
const kitState = {
  ...initialState,
  account: {
    ...initialState.account,
    user: { ...initialState.account.user, partyPrecruise: [{ userID: "1", diningCount: 2 }] },
  },
  app: {
    ...initialState.app,
    featureFlags: { HOME_PAGE_V2: true, PRE_NO_CRUISE_V2: true, PROMOTIONS: true },
    activityChipsConfig: { activityChips: [createChip("Spa", "spa"), createChip("Shore excursions", "shorex")] },
    openingHours: [
      { category: "dining", otherVenue: "The Terrace", deckNumber: 10, defaultHours: [{ startTime: "07:00" }] },
      {
        category: "shops",
        otherVenue: "The Tide",
        deckNumber: 5,
        defaultHours: [{ startTime: "10:00", endTime: "18:00" }],
      },
    ].map((data) => ({ data })),
  },
};
const store = configureStore({
  // Only form moves on from the previous state; the other slices are taken from kitState again on
  // each action. Dispatches meant for them therefore change nothing, and the examples keep their
  // sample data. The default parameter covers the first call, when the state is undefined.
  reducer: ({ form }: typeof kitState = kitState, action: UnknownAction) => ({
    ...kitState,
    form: formReducer(form, action),
  }),
  // Switches off the development checks for serializable values and mutation but keeps the other
  // standard middleware.
  middleware: (defaults) => defaults({ serializableCheck: false, immutableCheck: false }),
});

/**
 * Drops the leading # and uses "Pages" when nothing follows, so "#Lists" gives "Lists". The cast
 * doesn't check the name; an unknown hash comes through as it is and is handled where the section
 * is looked up.
 */
const getSectionName = () => (location.hash.slice(1) || "Pages") as keyof typeof sections;

function Kit() {
  // The function is passed, not called, so React runs it only for the first render.
  const [name, setName] = useState(getSectionName);
  // The empty dependency list subscribes once on mount. The cleanup must get the same updateName
  // function, or the listener would stay after unmounting.
  useEffect(() => {
    const updateName = () => setName(getSectionName());
    window.addEventListener("hashchange", updateName);
    return () => window.removeEventListener("hashchange", updateName);
  }, []);
  // A hash that names no section gives undefined here, and rendering that as a component would
  // throw, so Pages takes its place.
  const Section = sections[name] ?? Pages;
  return (
    <>
      <Menu>
        {Object.keys(sections).map((section) => (
          <a key={section} href={`#${section}`} aria-current={section === name ? "page" : undefined}>
            {section}
          </a>
        ))}
      </Menu>
      <PageColumn as="main">
        <H1 margin="0">{name}</H1>
        <div>
          <Section />
        </div>
      </PageColumn>
    </>
  );
}

/**
 * Declared after Kit, which works because Kit first runs during rendering, once this module has
 * been evaluated. The underline depends on the aria-current attribute being present: links to
 * other sections pass undefined, and React then leaves the attribute out.
 */
const Menu = styled.nav({
  position: "sticky",
  top: 0,
  zIndex: 2,
  display: "flex",
  flexWrap: "wrap",
  justifyContent: "center",
  gap: "0 1.25rem",
  padding: "0.25rem 1rem",
  background: brandTheme.headerBackground,
  "& a": { color: brandTheme.white, lineHeight: "2.25rem", textDecoration: "none" },
  "& [aria-current]": { textDecoration: "underline", textUnderlineOffset: "0.3em" },
});

/**
 * Read once on load. It is null without the parameter, and both null and an empty text lead to
 * Kit.
 */
const pageName = new URLSearchParams(location.search).get("page");

// A single page example gets a wrapper of the full window height, while Kit grows with its
// content. A name that pageExamples lacks renders nothing inside the wrapper. ToastHost stands
// outside the wrapper, so it is there in both cases. MemoryRouter leaves the address alone, which
// keeps the hash free for choosing sections.
createRoot(document.getElementById("root") as HTMLElement).render(
  <Provider store={store}>
    <LocaleProvider>
      <MemoryRouter>
        <AdobeAnalyticsProvider>
          <div style={{ fontFamily: brandTheme.typography.defaultFontFamily, height: pageName ? "100vh" : undefined }}>
            {pageName ? pageExamples[pageName] : <Kit />}
          </div>
          <ToastHost />
        </AdobeAnalyticsProvider>
      </MemoryRouter>
    </LocaleProvider>
  </Provider>,
);
