let isUp = true;

export const isSplashUp = (): boolean => isUp;

/** It stands in `public/index.html`, so that it is there before the application is. */
export const hideSplash = async (): Promise<void> => {
  isUp = false;
  const splash = document.getElementById('splash');
  if (!splash) return;
  splash.style.pointerEvents = 'none';
  void splash.animate({ opacity: 0 }, 200).finished.then(() => splash.remove());
};
