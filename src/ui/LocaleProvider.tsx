import { type ReactNode, useEffect } from "react";
import { RawIntlProvider } from "react-intl";
import { useDispatch } from "react-redux";
import { getIntl } from "#brand/getIntl";
import { appMessages } from "#brand/messages/appMessages";
import { setLocale } from "#state/actions/screen";

const intl = getIntl({ intl: {} });

/** Gives the screens the message formatter, and tells the epics the app's one locale. */
export function LocaleProvider({ children }: { children: ReactNode }) {
  const dispatch = useDispatch();
  useEffect(() => {
    dispatch(setLocale(intl.locale, appMessages));
  }, [dispatch]);
  return <RawIntlProvider value={intl}>{children}</RawIntlProvider>;
}
