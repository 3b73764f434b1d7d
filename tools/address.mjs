// The app's own address while it is developed. Expo's server takes a page with "?platform=ios" for a phone that asks
// for its manifest, so every page is fetched without its query: only the app reads that.
import http from 'node:http';

/** Passes on what comes to one port of this machine to another one. */
export function forward(port, target) {
  const ask = ({ method, url, headers }) => {
    const path = headers.accept?.includes('text/html') ? url.split('?')[0] : url;
    return http.request({ host: '127.0.0.1', port: target, method, path, headers });
  };
  const server = http.createServer((request, response) => {
    const asked = ask(request);
    asked.on('response', (answer) => {
      response.writeHead(answer.statusCode, answer.headers);
      answer.pipe(response);
    });
    asked.on('error', () => response.destroy());
    request.pipe(asked);
  });
  // The socket through which a changed file reaches the page.
  server.on('upgrade', (request, page) => {
    const asked = ask(request);
    asked.on('upgrade', ({ headers }, expo) => {
      const lines = Object.entries(headers).map(([name, value]) => `${name}: ${value}\r\n`);
      page.write(`HTTP/1.1 101 Switching Protocols\r\n${lines.join('')}\r\n`);
      page.on('error', () => expo.destroy());
      expo.on('error', () => page.destroy());
      expo.pipe(page).pipe(expo);
    });
    asked.on('response', () => page.destroy());
    asked.on('error', () => page.destroy());
    asked.end();
  });
  server.listen(port, '127.0.0.1');
}
