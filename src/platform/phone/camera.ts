import { Injectable } from '@angular/core';
import type { ChooseFromGalleryOptions, TakePhotoOptions } from '@capacitor/camera';

export type CameraOptions = TakePhotoOptions & { source?: 'camera' | 'library' };
export type PickerOptions = ChooseFromGalleryOptions;

/** The web view loads the phone's own files only by way of the native shell. */
export function webAddress(address: string): string {
  const shell = (window as { Capacitor?: { convertFileSrc?(file: string): string } }).Capacitor;
  return (address.startsWith('file://') && shell?.convertFileSrc?.(address)) || address;
}

const CANCELLED = ['OS-PLUG-CAMR-0006', 'OS-PLUG-CAMR-0020'];

/** Camera, photo library and picture viewer of the phone. Pictures are addresses that the web view can load. */
@Injectable({ providedIn: 'root' })
export class PhoneCamera {
  async take({ source, ...options }: CameraOptions): Promise<string> {
    if (source === 'library') return (await this.choose(options))[0];
    const { Camera } = await import('@capacitor/camera');
    return (await Camera.takePhoto(options)).webPath!;
  }

  async choose(options: PickerOptions): Promise<string[]> {
    const { Camera } = await import('@capacitor/camera');
    return (await Camera.chooseFromGallery(options)).results.map((picture) => picture.webPath!);
  }

  isCancelled(error: unknown): boolean {
    return CANCELLED.includes((error as { code?: string } | undefined)?.code ?? '');
  }

  show(address: string): void {
    const viewer = (window as { PhotoViewer?: { show(file: string): void } }).PhotoViewer;
    viewer?.show(address.replace(/^.*\/_capacitor_file_/, 'file://')); // the plugin reads the phone's own files
  }
}
