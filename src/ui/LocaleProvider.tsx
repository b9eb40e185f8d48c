import { type ReactNode, useEffect } from "react";
import { useDispatch } from "react-redux";
import { intl } from "#brand/intl";
import { setLocale } from "#state/actions/screen";

/** Writes the app's locale to the store when the app starts. */
export function LocaleProvider({ children }: { children: ReactNode }) {
  const dispatch = useDispatch();
  useEffect(() => {
    dispatch(setLocale(intl.locale));
  }, [dispatch]);
  return children;
}
