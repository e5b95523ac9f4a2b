import { createContext, use } from 'react';

type Margin = { top: number; right: number; bottom: number; left: number };
export type ChartConfig = { width: number; height: number; margin: Margin };

/** `width` and `height` are those of the plot: what the margins leave of the drawing. */
type ChartGeometry = { svgWidth: number; svgHeight: number; width: number; height: number; margin: Margin };

export const ORIENTATION_HORIZONTAL = 'horizontal';
export const ORIENTATION_VERTICAL = 'vertical';
export type Orientation = typeof ORIENTATION_HORIZONTAL | typeof ORIENTATION_VERTICAL;

export const getChartGeometry = ({ width, height, margin }: ChartConfig): ChartGeometry => ({
  svgWidth: width,
  svgHeight: height,
  width: width - margin.left - margin.right,
  height: height - margin.top - margin.bottom,
  margin,
});

/** A chart hands its geometry to its pieces. They draw in plot coordinates: y grows downward from the plot's top. */
export const ChartContext = createContext<ChartGeometry | undefined>(undefined);

export function useChartGeometry(): ChartGeometry {
  const geometry = use(ChartContext);
  if (!geometry) throw new Error('A piece of a chart stands outside a chart.');
  return geometry;
}
