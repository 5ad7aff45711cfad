/*
 * Stands in for picture reading and speech, and keeps the speech settings. A client gets its
 * speech token from the services here and sends it back to the speech address, where speak
 * compares it. The server asks answerDevice first about each request and goes on to its other
 * answers only when that returns false.
 */
import type { IncomingMessage, ServerResponse } from 'node:http';
import { userOf } from './identity';
import { Refusal, type Services } from './service';

/**
 * Handed out by GetSpeechToken and expected by speak, so both must use this one value.
 */
const TOKEN = 'speech-token';

/**
 * The settings are made on the first read and kept as a list of one row, which saving replaces as
 * a whole.
 */
export const deviceServices: Services = {
  'Speech/GetTtsSettings': ({ data }) =>
    (data['ttsSettings'] ??= [{ spd: 5, pit: 5, vol: 9, per: 0, playSpeech: true, pushNotification: true }])[0],
  'Speech/SaveTtsSettings': ({ data, body }) => {
    const { spd, pit, vol } = body;
    // A field left out compares as false, so it is refused like a volume of 16.
    const isValid = [spd <= 9, pit <= 9, vol <= 15, spd >= 0, pit >= 0, vol >= 0].every(Boolean);
    if (!isValid) throw new Refusal('语音设置无效');
    data['ttsSettings'] = [body];
  },
  'SpeechToken/GetSpeechToken': () => ({ token: TOKEN, expiresIn: 2_592_000 }),
};

/**
 * Wraps each text, so that a label with A2 becomes the label with { words: 'A2' }.
 */
const words = (fields: Record<string, string>): object =>
  Object.fromEntries(Object.entries(fields).map(([label, text]) => [label, { words: text }]));

const licences: Record<string, object> = {
  '/OCR/GetVehicleLicense': words({
    号牌号码: '苏A12345',
    车辆类型: '重型厢式货车',
    所有人: '顺达物流有限公司',
    品牌型号: '解放牌CA5160',
    发动机号码: '',
    注册日期: '20190312',
  }),
  '/OCR/GetDrivingLicense': words({ 姓名: '李建国', 性别: '男', 准驾车型: 'A2', 初次领证日期: '20080520' }),
};

/** Frames of MP3 without a sound. */
const silence = Buffer.concat(
  Array.from({ length: 20 }, () => Buffer.concat([Buffer.from([0xff, 0xfb, 0x90, 0xc4]), Buffer.alloc(413)])),
);

/** The addresses beside the server's services: pictures to be read, and the host that speaks. */
export async function answerDevice(request: IncomingMessage, response: ServerResponse, path: string): Promise<boolean> {
  // Decided before the body is read, because the caller still has to read it for other addresses.
  if (!licences[path] && path !== '/text2audio') return false;
  // Only the licence addresses need a signed-in user; the speech address checks the token in its
  // body.
  if (licences[path] && !userOf(request.headers.authorization?.replace(/^Bearer /, ''))) {
    response.writeHead(401).end();
    return true;
  }
  const parts: Buffer[] = [];
  for await (const part of request) parts.push(part as Buffer);
  const content = Buffer.concat(parts);
  const answer = path === '/text2audio' ? speak(content.toString()) : await readLicence(request, content, path);
  // A Buffer means sound; anything else, errors included, goes out as JSON with status 200.
  response.writeHead(200, { 'Content-Type': Buffer.isBuffer(answer) ? 'audio/mp3' : 'application/json' });
  response.end(Buffer.isBuffer(answer) ? answer : JSON.stringify(answer));
  return true;
}

function speak(query: string): Buffer | object {
  const fields = new URLSearchParams(query);
  // The token is checked before the text, so a request lacking both gets 502.
  if (fields.get('tok') !== TOKEN) return { err_no: 502, err_msg: 'token invalid' };
  return fields.get('tex') ? silence : { err_no: 500, err_msg: 'no text' };
}

async function readLicence(request: IncomingMessage, content: Buffer, path: string): Promise<object> {
  const headers = { 'Content-Type': request.headers['content-type'] ?? '' };
  // Response does the form parsing, for which it needs the request's own content type with the
  // boundary in it.
  const image = (await new Response(new Uint8Array(content), { headers }).formData()).get('image');
  const isPicture = image instanceof Blob && image.type === 'image/jpeg';
  // The result depends on the address and the declared image type, not on what the picture shows.
  const result = isPicture ? { words_result: licences[path] } : { error_code: 216201, error_msg: 'image format error' };
  return { __abp: true, success: true, result };
}
