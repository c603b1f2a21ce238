import type { HostInstance } from 'react-native';

/** What is hidden at present, each by one popup. */
const hidden = new Set<HostInstance>();

/**
 * Hides from Android's screen reader, which knows no modal layer, what lies beside a popup and with
 * that beneath it. Answers how to give it back.
 */
export function hideNeighbours(popup: HostInstance) {
  const neighbours = [...(popup.parentElement?.children ?? [])] as HostInstance[];
  const beneath = neighbours.filter((view) => view !== popup && !hidden.has(view));
  for (const view of beneath) {
    hidden.add(view);
    view.setNativeProps({ importantForAccessibility: 'no-hide-descendants' });
  }
  return () => {
    for (const view of beneath) {
      hidden.delete(view);
      view.setNativeProps({ importantForAccessibility: 'auto' });
    }
  };
}
