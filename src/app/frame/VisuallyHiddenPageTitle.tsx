import { useEffect } from "react";
import { useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import type { RootState } from "#state/RootState";
import { PAGE_TITLE_ID } from "#ui/hooks/focusPageTitle";
import { ScreenReaderOnly } from "#ui/text/Typography";

/**
 * Page title for screen readers and the browser tab. After each navigation, the title is focused before its text
 * changes, so a live region announces the new text.
 */
export function VisuallyHiddenPageTitle() {
  const { formatMessage } = useIntl();
  const pageTitle = useSelector((state: RootState) => state.app.pageTitle);
  const names = [pageTitle, formatMessage(appMessages.appName), formatMessage(appMessages.brand)];
  // One brand's app has the same name as the brand, so remove the duplicate.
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
