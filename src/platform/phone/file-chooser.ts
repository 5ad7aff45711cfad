// Kept between choices: Safari gives up an input that nobody holds, and what the user chooses never arrives.
const input = Object.assign(document.createElement('input'), { type: 'file', accept: 'image/jpeg,image/png' });

/** A JPEG or PNG file of the user's choice as a data address; rejects without a reason when nothing is chosen. */
export function choosePictureFile(): Promise<string> {
  return new Promise((resolve, reject) => {
    input.value = ''; // the same file can be chosen again
    input.oncancel = () => reject();
    input.onchange = () => {
      const file = input.files?.[0];
      if (!file) reject();
      else if (!/^image\/(jpeg|png)$/i.test(file.type)) reject(new Error('文件类型不匹配'));
      else readAsAddress(file).then(resolve, reject);
    };
    input.click();
  });
}

function readAsAddress(file: Blob): Promise<string> {
  return new Promise((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(reader.result as string);
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(file);
  });
}
