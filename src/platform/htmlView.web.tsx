import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { HtmlViewProps } from './htmlView.types';

// A phone lays out a page that declares no viewport at this width, and then shrinks it to the screen.
const LAYOUT_WIDTH = 980;

/** The frame may not run scripts, so "allow-same-origin" only lets the app see which link is pressed. */
const SANDBOX = 'allow-same-origin';

export const HtmlView = ({ html, onLinkPress, style }: HtmlViewProps) => {
  const [{ width, height }, setSize] = useState({ width: LAYOUT_WIDTH, height: 0 });
  // The width is 0 while another screen covers this one.
  const scale = width / LAYOUT_WIDTH || 1;

  const openLink = (event: MouseEvent) => {
    const link = (event.target as Element).closest('a');
    if (!link) return;
    event.preventDefault();
    onLinkPress(link.href);
  };

  const prepare = (page: Document | null) => {
    page?.addEventListener('click', openLink);
    // A frame doesn't inherit the fonts of the page around it.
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
