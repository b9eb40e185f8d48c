import { type ReactNode, useEffect } from "react";
import { useDispatch } from "react-redux";
import { intl } from "#brand/intl";
import { appMessages } from "#brand/messages/appMessages";
import { setLocale } from "#state/actions/screen";

/** Tells the store the app's one locale, and its texts. */
export function LocaleProvider({ children }: { children: ReactNode }) {
  const dispatch = useDispatch();
  useEffect(() => {
    dispatch(setLocale(intl.locale, appMessages));
  }, [dispatch]);
  return children;
}
