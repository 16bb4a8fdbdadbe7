// Draws pictures: reads lines from the standard input, each {"svg": text, "out": file, "room": pixels, "alone": bool}, and answers a line
// for each. One that stands alone and can be seen through nowhere is also written as a JPEG, which is a quarter as large.
import { Resvg } from '@resvg/resvg-js';
import jpeg from 'jpeg-js';
import { mkdirSync, renameSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { createInterface } from 'node:readline';
import { fileURLToPath } from 'node:url';

const fonts = join(dirname(fileURLToPath(import.meta.url)), 'node_modules/@expo-google-fonts/m-plus-rounded-1c');
const font = {
  loadSystemFonts: false,
  defaultFontFamily: 'M PLUS Rounded 1c',
  fontFiles: ['500Medium/MPLUSRounded1c_500Medium.ttf', '800ExtraBold/MPLUSRounded1c_800ExtraBold.ttf'].map(file => join(fonts, file)),
};

// With room around it, which is cut off again, a picture may have filters beside it.
function draw(svg, room) {
  if (!room)
    return new Resvg(svg, { font }).render();
  const root = svg.match(/^<svg[^>]*>/)[0];
  const number = name => +root.match(new RegExp(`\\s${name}="([^"]*)"`))[1];
  const [width, height] = [number('width'), number('height')];
  const [x, y, w, h] = root.match(/\sviewBox="([^"]*)"/)?.[1].split(/[\s,]+/).map(Number) ?? [0, 0, width, height];
  const [right, down] = [room * w / width, room * h / height];
  const larger = root.replace(/\s(width|height|viewBox)="[^"]*"/g, '').replace('<svg', `<svg width="${width + 2 * room}"`
    + ` height="${height + 2 * room}" viewBox="${x - right} ${y - down} ${w + 2 * right} ${h + 2 * down}"`);
  const crop = { left: room, top: room, right: room + width, bottom: room + height };
  return new Resvg(svg.replace(root, larger), { font, crop }).render();
}

// A file that is half written, on a full disk, never bears its name.
function write(file, data) {
  writeFileSync(file + '.part', data);
  renameSync(file + '.part', file);
}

function isOpaque(pixels) {
  for (let i = 3; i < pixels.length; i += 4)
    if (pixels[i] < 255)
      return false;
  return true;
}

for await (const line of createInterface({ input: process.stdin })) {
  const { svg, out, room, alone } = JSON.parse(line);
  try {
    const drawn = draw(svg, room);
    mkdirSync(dirname(out), { recursive: true });
    if (alone) {
      const { pixels, width, height } = drawn;
      if (isOpaque(pixels))
        write(out.replace(/png$/, 'jpg'), jpeg.encode({ data: pixels, width, height }, 93).data);
    }
    write(out, drawn.asPng());
    console.log(JSON.stringify({ out }));
  } catch (failure) {
    console.log(JSON.stringify({ out, mistake: String(failure.message ?? failure) }));
  }
}
