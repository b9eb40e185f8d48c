import { MinHeightPage } from "../layout/PageContainer";
import { LoadingOverlay } from "../loading/LoadingOverlay";

/** Loading page that replaces a protected screen while the guest is being signed in. */
export const LoginPendingPage = () => (
  <>
    <LoadingOverlay display />
    <MinHeightPage />
  </>
);
