import type { ComponentType } from "react";
import { BusIcon } from "../icons/BusIcon";
import { CelebrationIcon } from "../icons/CelebrationIcon";
import { Dining2Icon } from "../icons/Dining2Icon";
import type { IconProps } from "../icons/drawIcon";
import { ExerciseIcon } from "../icons/ExerciseIcon";
import { LodgeIcon } from "../icons/LodgeIcon";
import { MoneyIcon } from "../icons/MoneyIcon";
import { MountainIcon } from "../icons/MountainIcon";
import { NightlifeIcon } from "../icons/NightlifeIcon";
import { PlaneIcon } from "../icons/PlaneIcon";
import { ShipIcon } from "../icons/ShipIcon";
import { ShoppingBagIcon } from "../icons/ShoppingBagIcon";
import { ShoreExcursionsIcon } from "../icons/ShoreExcursionsIcon";
import { SpaIcon } from "../icons/SpaIcon";
import { TrainIcon } from "../icons/TrainIcon";

type Icons = Record<string, ComponentType<IconProps> | undefined>;

const ACTIVITY_TYPE_ICONS: Icons = {
  CELEBRATION: CelebrationIcon,
  EXERCISE: ExerciseIcon,
  LOCAL_DINING: Dining2Icon,
  LOCAL_SHOPPING: ShoppingBagIcon,
  MONEY: MoneyIcon,
  NIGHTLIFE: NightlifeIcon,
  LAND_TOURS_BUS: BusIcon,
  LAND_TOURS_LODGE: LodgeIcon,
  LAND_TOURS_MOUNTAIN: MountainIcon,
  LAND_TOURS_SHIP: ShipIcon,
  LAND_TOURS_TRAIN: TrainIcon,
  LAND_TOURS_TRAVEL: PlaneIcon,
  SHOREX: ShoreExcursionsIcon,
  SPA: SpaIcon,
};

/** By the code that the ship gives its events. */
const INHOUSE_CODE_ICONS: Icons = {
  DINING: Dining2Icon,
  CULINARY: Dining2Icon,
  CASINO: NightlifeIcon,
  EVENT: NightlifeIcon,
  MOVIE: NightlifeIcon,
  MUSIC: NightlifeIcon,
  SHOWS: NightlifeIcon,
  DIGITAL: CelebrationIcon,
  TRAVEL: CelebrationIcon,
  SHOP: ShoppingBagIcon,
  OTHER: ShoppingBagIcon,
  SPA: SpaIcon,
};

interface Props extends IconProps {
  inhouseCode?: string;
  /** Of the entry or of its avatar. */
  type?: string;
}

/** What kind of activity it is. */
export function EventActivityIcon({ inhouseCode, type = "", ...icon }: Props) {
  const Icon = inhouseCode ? (INHOUSE_CODE_ICONS[inhouseCode] ?? CelebrationIcon) : ACTIVITY_TYPE_ICONS[type];
  return Icon && <Icon {...icon} />;
}
