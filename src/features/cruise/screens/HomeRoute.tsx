import { useHomePageV2 } from "#ui/hooks/useHomePageV2";
import { lazyScreen } from "#ui/navigation/lazyScreen";
import { HomePageV2 } from "./HomePageV2";

const HomePage = lazyScreen(() => import("./HomePage"), "HomePage");

export const HomeRoute = () => (useHomePageV2() ? <HomePageV2 /> : <HomePage />);
