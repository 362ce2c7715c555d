import { Dimensions } from 'react-native';

/** Fits sizes that were drawn for one screen to the screen at hand. */
export class ScaleView {
  private readonly widthRatio: number;
  private readonly heightRatio: number;

  constructor(baseWidth: number, baseHeight: number, window = Dimensions.get('window')) {
    this.widthRatio = window.width / baseWidth;
    this.heightRatio = window.height / baseHeight;
  }

  scale(size: number): number {
    return this.widthRatio * size;
  }

  verticalScale(size: number): number {
    return this.heightRatio * size;
  }

  moderateScale(size: number, factor = 0.5): number {
    return size + (this.scale(size) - size) * factor;
  }

  /** Scales by height on a screen that is wider in proportion; gives 1 on any other. */
  scaleFitScreen(size: number): number {
    return this.widthRatio > this.heightRatio ? this.verticalScale(size) : 1;
  }
}
