/** Rule whose criteria must all match. A criterion is a single value, or a list in which one value must match. */
export interface FeatureRule {
  /** Fleet code. */
  brand?: string | readonly string[];
  /** Ship code. */
  ship?: string | readonly string[];
  role?: string | readonly string[];
}

/**
 * Definition of a feature flag. The flag is off if `off` matches. Otherwise it is on if `on` matches or `active` is
 * set.
 */
export interface FeatureFlagEntry {
  key: string;
  active: boolean;
  name: string;
  description: string;
  on?: FeatureRule | readonly FeatureRule[];
  off?: FeatureRule | readonly FeatureRule[];
}
