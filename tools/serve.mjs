// Serves an exported browser build: node tools/serve.mjs FOLDER PORT. An address without a file is the app's own page.
import { createReadStream, existsSync, statSync } from 'node:fs';
import http from 'node:http';
import path from 'node:path';

const TYPES = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css',
  '.json': 'application/json',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.webp': 'image/webp',
  '.svg': 'image/svg+xml',
  '.ico': 'image/x-icon',
  '.ttf': 'font/ttf',
};

const folder = path.resolve(process.argv[2] ?? 'dist/web');
const port = Number(process.argv[3] ?? 8081);

http
  .createServer((request, response) => {
    const wanted = path.join(
      folder,
      path.normalize(decodeURIComponent(new URL(request.url ?? '/', 'http://app').pathname)),
    );
    const isFile = wanted.startsWith(folder) && existsSync(wanted) && statSync(wanted).isFile();
    const file = isFile ? wanted : path.join(folder, 'index.html');
    response.setHeader('Content-Type', TYPES[path.extname(file)] ?? 'application/octet-stream');
    createReadStream(file).pipe(response);
  })
  .listen(port, '127.0.0.1');
