import { findBrowser } from './browser';

/** Once before the walks: started side by side, one would run the browser while another still writes it. */
export default async () => {
  await findBrowser();
};
