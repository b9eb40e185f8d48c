/** All criteria that are given must match; each is one value or a list of which one must match. */
export interface FeatureRule {
  /** Fleet code. */
  brand?: string | readonly string[];
  /** Ship code. */
  ship?: string | readonly string[];
  role?: string | readonly string[];
}

/** A flag is off when `off` matches, else on when `on` matches, else `active`. */
export interface FeatureFlagEntry {
  key: string;
  active: boolean;
  name: string;
  description: string;
  on?: FeatureRule | readonly FeatureRule[];
  off?: FeatureRule | readonly FeatureRule[];
}
