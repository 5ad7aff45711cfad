import { bootstrapApplication } from '@angular/platform-browser';
import { AppRootComponent } from './app/shell/app-root.component';
import { appConfig } from './app/shell/app.config';
import './app/shell/icons';

bootstrapApplication(AppRootComponent, appConfig).catch((error) => console.error(error));
