import type { Picture } from '#/core/platform/views/pictures';
import type { Clip } from '#/core/platform/views/Video';

export type ArcadeClip = {
  clip: Clip;
  /** Its last frame, for when there is no clip to see. */
  still: Picture;
};

/** The first frame of the first clip. */
export const firstStill: Picture = require('../../assets/videos/placeholder.jpg');

/** The table lights up. */
export const introClip: ArcadeClip = {
  clip: require('../../assets/videos/video1.mp4'),
  still: require('../../assets/videos/placeholder2.jpg'),
};

/** The ball finds one of the gifts. */
export const winClips: ArcadeClip[] = [
  {
    clip: require('../../assets/videos/video2.mp4'),
    still: require('../../assets/videos/video2image.jpg'),
  },
  {
    clip: require('../../assets/videos/video3.mp4'),
    still: require('../../assets/videos/video3image.jpg'),
  },
  {
    clip: require('../../assets/videos/video4.mp4'),
    still: require('../../assets/videos/video4image.jpg'),
  },
];

/** The ball is lost. */
export const loseClips: ArcadeClip[] = [
  {
    clip: require('../../assets/videos/video5.mp4'),
    still: require('../../assets/videos/video5image.jpg'),
  },
  {
    clip: require('../../assets/videos/video6.mp4'),
    still: require('../../assets/videos/video6image.jpg'),
  },
];
