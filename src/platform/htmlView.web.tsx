import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { HtmlViewProps } from './htmlView.types';

// A phone lays out a page that declares no viewport as wide as this, and then shrinks it to its screen.
const LAYOUT_WIDTH = 980;

/** The frame may not run scripts, so sharing the app's origin only lets the app see which link is pressed. */
const SANDBOX = 'allow-same-origin';

export const HtmlView = ({ html, onLinkPress, style }: HtmlViewProps) => {
  const [{ width, height }, setSize] = useState({ width: LAYOUT_WIDTH, height: 0 });
  // A covered screen has no width.
  const scale = width / LAYOUT_WIDTH || 1;

  const openLink = (event: MouseEvent) => {
    const link = (event.target as Element).closest('a');
    if (!link) return;
    event.preventDefault();
    onLinkPress(link.href);
  };

  const prepare = (page: Document | null) => {
    page?.addEventListener('click', openLink);
    // A frame does not know the fonts of the page around it.
    for (const font of document.fonts) page?.fonts.add(font);
  };

  return (
    <View onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)} style={[styles.view, style]}>
      <iframe
        title="html"
        srcDoc={html}
        sandbox={SANDBOX}
        onLoad={({ currentTarget }) => prepare(currentTarget.contentDocument)}
        style={{
          width: LAYOUT_WIDTH,
          height: height / scale,
          flexShrink: 0,
          border: 0,
          transform: `scale(${scale})`,
          transformOrigin: 'top left',
        }}
      />
    </View>
  );
};

const styles = StyleSheet.create({ view: { flex: 1, overflow: 'hidden' } });
