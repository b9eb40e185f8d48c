import type { ReactNode } from "react";
import { useSelector } from "react-redux";
import { Route, Routes } from "react-router";
import { brandAssetFolder } from "#core/brandAssetFolder";
import { BookingsRoute } from "#features/cruise/routes";
import { TokenRefreshDialog } from "#features/identity/components/TokenRefreshDialog";
import { ConnectMissingBookingPage, MissingBookingPage } from "#features/identity/routes";
import { AnchorPage } from "#features/onboard/AnchorPage";
import { selectRegisteredGuestTokenRefreshRequired } from "#state/selectors/account";
import { AuthenticatedRoute } from "#ui/guards/AuthenticatedRoute";
import { AccountBackground } from "#ui/layout/backgrounds";
import { PageContainer } from "#ui/layout/PageContainer";
import { UnknownRoute } from "./UnknownRoute";

/** What the editors tell about a page of the area, for who hasn't signed in. */
const contentPage = (pageId: string) => <AnchorPage pageRoot={brandAssetFolder} pageId={pageId} />;

const signedIn = (page: ReactNode) => <AuthenticatedRoute>{page}</AuthenticatedRoute>;

/** The guest's own area, under "/account". */
export function AccountRoutes() {
  const isPasswordRequired = useSelector(selectRegisteredGuestTokenRefreshRequired);
  return (
    <>
      <TokenRefreshDialog />
      {isPasswordRequired ? (
        <PageContainer header footer tabs style={{ position: "relative" }}>
          <AccountBackground />
        </PageContainer>
      ) : (
        <Routes>
          <Route path="bookings/missing/connect" element={signedIn(<ConnectMissingBookingPage />)} />
          <Route path="bookings/missing" element={signedIn(<MissingBookingPage />)} />
          <Route path="bookings" element={<BookingsRoute signedOut={contentPage("account_bookings")} />} />
          <Route path="*" element={<UnknownRoute />} />
        </Routes>
      )}
    </>
  );
}
