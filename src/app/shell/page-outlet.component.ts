import { Component } from '@angular/core';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';

/** Shows screens that stand outside the shell. */
@Component({ selector: 'app-page-outlet', imports: [IonRouterOutlet], template: '<ion-router-outlet />' })
export class PageOutletComponent {}
