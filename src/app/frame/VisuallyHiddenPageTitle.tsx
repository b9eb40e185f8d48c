import { useEffect } from "react";
import { useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import type { RootState } from "#state/RootState";
import { PAGE_TITLE_ID } from "#ui/hooks/focusPageTitle";
import { ScreenReaderOnly } from "#ui/text/Typography";

/**
 * Title of the page, for screen readers and the browser's tab. It gets the focus after each navigation. The new title
 * is only set after that, so a live region announces it.
 */
export function VisuallyHiddenPageTitle() {
  const { formatMessage } = useIntl();
  const pageTitle = useSelector((state: RootState) => state.app.pageTitle);
  const names = [pageTitle, formatMessage(appMessages.appName), formatMessage(appMessages.brand)];
  // For one brand, app and brand have the same name. Show it once.
  const joinedNames = [...new Set(names.filter(Boolean))].join(" - ");
  const title = joinedNames.charAt(0).toUpperCase() + joinedNames.slice(1);
  useEffect(() => {
    document.title = title;
  }, [title]);
  return (
    <>
      <ScreenReaderOnly id={PAGE_TITLE_ID} aria-hidden tabIndex={-1}>
        {title}
      </ScreenReaderOnly>
      <ScreenReaderOnly aria-live="polite">{title}</ScreenReaderOnly>
    </>
  );
}
