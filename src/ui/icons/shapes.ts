import type { COLORS } from '../theme';

/** A path on a grid of 24 by 24. A plain string is an outline of the default width in the icon's colour. */
export type Part = string | Shape;

export interface Shape {
  d: string;
  filled?: boolean;
  width?: number;
  /** A fixed colour, which the icon's `color` doesn't change. */
  color?: keyof typeof COLORS;
  opacity?: number;
}

export type Drawing = readonly Part[];

const LINE_WIDTH = 1.75;

const round = (value: number) => Math.round(value * 100) / 100;

export const circle = (cx: number, cy: number, r: number) =>
  `M${round(cx - r)} ${cy}a${r} ${r} 0 1 1 ${2 * r} 0a${r} ${r} 0 1 1 ${-2 * r} 0Z`;

export const box = (x: number, y: number, width: number, height: number, r = 2) => {
  const across = round(width - 2 * r);
  const down = round(height - 2 * r);
  const corner = (dx: number, dy: number) => `a${r} ${r} 0 0 1 ${dx} ${dy}`;
  return `M${round(x + r)} ${y}h${across}${corner(r, r)}v${down}${corner(-r, r)}h${-across}${corner(-r, -r)}v${-down}${corner(r, -r)}Z`;
};

/** Part of a circle, clockwise; 0 degrees is at three o'clock. */
export const arc = (cx: number, cy: number, r: number, from: number, to: number) => {
  const at = (degrees: number) => {
    const angle = (degrees * Math.PI) / 180;
    return `${round(cx + r * Math.cos(angle))} ${round(cy + r * Math.sin(angle))}`;
  };
  return `M${at(from)}A${r} ${r} 0 ${to - from > 180 ? 1 : 0} 1 ${at(to)}`;
};

export const solid = (d: string, color?: Shape['color']): Shape => ({ d, filled: true, color });

/** An outlined shape with a filled background, so that nothing behind it shows through. */
export const body = (d: string, color: Shape['color'] = 'WHITE'): Shape[] => [solid(d, color), { d }];

export const dot = (cx: number, cy: number, r = 1.2) => solid(circle(cx, cy, r));

export const bold = (d: string): Shape => ({ d, width: 2.75 });

const looksLike = (a: Shape, b: Shape) =>
  a.filled === b.filled && a.width === b.width && a.color === b.color && a.opacity === b.opacity;

/**
 * Joins neighbouring shapes that look alike into one path: every path is a native view, and a list shows many icons.
 */
export const joinParts = (drawing: Drawing): Shape[] => {
  const joined: Shape[] = [];
  for (const part of drawing) {
    const shape = typeof part === 'string' ? { d: part } : part;
    const last = joined.at(-1);
    if (last && looksLike(last, shape)) last.d += shape.d;
    else joined.push({ ...shape });
  }
  return joined;
};

/** The SVG attributes of a shape. */
export const paint = ({ filled, width = LINE_WIDTH, opacity }: Shape, color: string) =>
  filled
    ? ({ fill: color, fillRule: 'evenodd', opacity } as const)
    : ({
        fill: 'none',
        stroke: color,
        strokeWidth: width,
        strokeLinecap: 'round',
        strokeLinejoin: 'round',
        opacity,
      } as const);
