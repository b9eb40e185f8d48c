import { useEffect } from "react";
import { useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import type { RootState } from "#state/RootState";
import { PAGE_TITLE_ID } from "#ui/hooks/focusPageTitle";
import { ScreenReaderOnly } from "#ui/text/Typography";

/**
 * The name of the page: in the window's title, and where the focus goes after each change of the page. The name comes
 * later than the focus, so that screen readers are told of it by itself.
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
