import { Route, Routes } from "react-router";
import { AccountTabs } from "#features/identity/components/AccountTabs";

/** Tabs and date selectors of particular screens: they stay above the scrolling content. */
export const SubHeaders = () => (
  <Routes>
    <Route path="/account/:tab/*" element={<AccountTabs />} />
    <Route path="*" element={null} />
  </Routes>
);
