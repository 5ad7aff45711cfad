import { bootstrapApplication } from '@angular/platform-browser';
import { AppRootComponent } from './app/shell/app-root.component';
import { appConfig } from './app/shell/app.config';
import { useIconFiles } from './platform/icons';
import { keepLaunchTap } from './platform/phone/launch-tap';

keepLaunchTap();
useIconFiles();
bootstrapApplication(AppRootComponent, appConfig).catch((error) => console.error(error));
