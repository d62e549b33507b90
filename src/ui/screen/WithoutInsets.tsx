import { type ReactNode, useMemo } from 'react';
import { type Edge, SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';

const ALL_EDGES: Edge[] = ['top', 'right', 'bottom', 'left'];

interface WithoutInsetsProps {
  edges?: Edge[];
  children?: ReactNode;
}

/** For children whose parent already keeps clear of the phone's notch and bars: their safe-area insets are 0. */
export const WithoutInsets = ({ edges = ALL_EDGES, children }: WithoutInsetsProps) => {
  const insets = useSafeAreaInsets();
  const left = useMemo(() => ({ ...insets, ...Object.fromEntries(edges.map((edge) => [edge, 0])) }), [insets, edges]);

  return <SafeAreaInsetsContext.Provider value={left}>{children}</SafeAreaInsetsContext.Provider>;
};
