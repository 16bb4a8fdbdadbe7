// Draws pictures: reads lines from the standard input, each {"svg": text, "out": file}, and answers a line for each.
import { Resvg } from '@resvg/resvg-js';
import { mkdirSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { createInterface } from 'node:readline';
import { fileURLToPath } from 'node:url';

const fonts = join(dirname(fileURLToPath(import.meta.url)), 'node_modules/@expo-google-fonts/m-plus-rounded-1c');
const font = {
  loadSystemFonts: false,
  defaultFontFamily: 'M PLUS Rounded 1c',
  fontFiles: ['500Medium/MPLUSRounded1c_500Medium.ttf', '800ExtraBold/MPLUSRounded1c_800ExtraBold.ttf'].map(file => join(fonts, file)),
};

for await (const line of createInterface({ input: process.stdin })) {
  const { svg, out } = JSON.parse(line);
  try {
    const png = new Resvg(svg, { font }).render().asPng();
    mkdirSync(dirname(out), { recursive: true });
    writeFileSync(out, png);
    console.log(JSON.stringify({ out }));
  } catch (failure) {
    console.log(JSON.stringify({ out, mistake: String(failure.message ?? failure) }));
  }
}
