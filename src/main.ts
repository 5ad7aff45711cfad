import { bootstrapApplication } from '@angular/platform-browser';
import { AppRootComponent } from './app/shell/app-root.component';
import { appConfig } from './app/shell/app.config';
import { renewRestoredPage } from './core/load-page';
import { followTyping } from './kiv/messages/typing';
import { useIconFiles } from './platform/icons';
import { keepLaunchTap } from './platform/phone/launch-tap';

renewRestoredPage();
keepLaunchTap();
followTyping();
useIconFiles();
// Not from here directly: the first use of a cookie or a request notes the calls that led to it, and for a call from the
// bundle's top level some engines read the whole bundle a second time.
void Promise.resolve()
  .then(() => bootstrapApplication(AppRootComponent, appConfig))
  .catch((error) => console.error(error));
