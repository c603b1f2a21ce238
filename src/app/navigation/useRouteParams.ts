import { useRoute } from '@react-navigation/native';

/**
 * The parameters of the screen's own route; one that was opened without any has an empty set. The
 * app's own screens hand them over, by their stack's list of routes: those of a link are read by a shape.
 */
export const useRouteParams = <Params>() => (useRoute().params ?? {}) as Present<Params>;

type Present<Params> = undefined extends Params ? Partial<NonNullable<Params>> : Params;
