/*
 * A bare app with a single page that asks for bills once and lists their numbers. The root
 * component holds only the router outlet, the one route leads to the list, and the list's
 * constructor sends the request. The answer goes into a signal, which makes the template draw the
 * rows.
 */
import { HttpClient, provideHttpClient } from '@angular/common/http';
import { Component, inject, signal } from '@angular/core';
import { bootstrapApplication } from '@angular/platform-browser';
import { provideRouter } from '@angular/router';
import { provideIonicAngular } from '@ionic/angular';
import { IonApp } from '@ionic/angular/ion-app';
import { IonContent } from '@ionic/angular/ion-content';
import { IonHeader } from '@ionic/angular/ion-header';
import { IonItem } from '@ionic/angular/ion-item';
import { IonLabel } from '@ionic/angular/ion-label';
import { IonList } from '@ionic/angular/ion-list';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { IonTitle } from '@ionic/angular/ion-title';
import { IonToolbar } from '@ionic/angular/ion-toolbar';

/**
 * Only the fields that the template reads; the answer may hold more.
 */
interface Bill {
  id: number;
  billNumber: string;
}

/** The least that shows bills with the client's framework and kit: one request and one list. */
@Component({
  selector: 'app-list',
  imports: [IonContent, IonHeader, IonItem, IonLabel, IonList, IonTitle, IonToolbar],
  template: `
    <ion-header>
      <ion-toolbar><ion-title>Bills</ion-title></ion-toolbar>
    </ion-header>
    <ion-content>
      <ion-list>
        @for (bill of bills(); track bill.id) {
          <ion-item>
            <ion-label>{{ bill.billNumber }}</ion-label>
          </ion-item>
        }
      </ion-list>
    </ion-content>
  `,
})
class ListPage {
  /**
   * Starts empty, so the header and an empty list stand before the answer arrives.
   */
  readonly bills = signal<Bill[]>([]);

  constructor() {
    // There is no sign-in here: the token must already be in the cookie. From 'Abp.AuthToken=abc;
    // x=1' this takes 'abc', up to the semicolon.
    const token = /Abp\.AuthToken=([^;]*)/.exec(document.cookie)?.[1];
    // inject works here because the constructor runs in an injection context; in a later callback
    // it would throw.
    inject(HttpClient)
      .post<{ result: { items: Bill[] } }>(
        '/api/services/app/Bill/GetBills',
        { maxResultCount: 17 },
        { headers: { Authorization: 'Bearer ' + token } },
      )
      .subscribe(({ result }) => this.bills.set(result.items));
  }
}

@Component({
  selector: 'app-root',
  imports: [IonApp, IonRouterOutlet],
  template: '<ion-app><ion-router-outlet /></ion-app>',
})
class RootComponent {}

// The path ** matches any address, so the list shows wherever the app is opened. The mode is set
// to ios so that the look doesn't depend on the device.
void bootstrapApplication(RootComponent, {
  providers: [
    provideIonicAngular({ mode: 'ios' }),
    provideHttpClient(),
    provideRouter([{ path: '**', component: ListPage }]),
  ],
});
