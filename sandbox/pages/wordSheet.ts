const COLUMNS = 2;

const escaped = (text: string) => text.replace(/[&<>"]/g, (sign) => `&#${sign.charCodeAt(0)};`);

/** The lines on which pupils learn to write: capitals reach up to the first, "g" down to the last. */
const lines = '<i></i><i></i><i></i>';

const TITLE = '单词默写本';

/** A sheet of paper to write words on from memory: what each means, and lines. `about` names the book and the unit. */
export function wordSheet(meanings: string[], about = ''): string {
  const cells = meanings.map(
    (meaning, at) => `<td><p><b>${at + 1}</b>${escaped(meaning)}</p><div class="lines">${lines}</div></td>`,
  );
  const rows = Array.from(
    { length: Math.ceil(cells.length / COLUMNS) },
    (_, row) => `<tr>${cells.slice(row * COLUMNS, (row + 1) * COLUMNS).join('')}</tr>`,
  );
  return `<!doctype html>
<html lang="zh-CN">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>${escaped(`${TITLE} ${about}`.trim())}</title>
<style>${STYLE}</style>
</head>
<body>
<header>
<h1>${TITLE}</h1>
<p>${escaped([about, `共 ${meanings.length} 词`].filter(Boolean).join(' · '))}</p>
<p class="fields"><span>姓名</span><span>日期</span><span>得分</span></p>
</header>
<table>${rows.join('\n')}</table>
</body>
</html>`;
}

/** The lines are borders: browsers print no backgrounds. */
const STYLE = `
@page { size: A4; margin: 14mm 15mm 16mm; @bottom-center { content: counter(page) " / " counter(pages); font: 9pt sans-serif; color: #888; } }
* { box-sizing: border-box; margin: 0; }
body { color: #222; font: 11pt/1.4 "PingFang SC", "Noto Sans CJK SC", "Noto Sans SC", "Microsoft YaHei", sans-serif; }
header { margin-bottom: 5mm; text-align: center; }
h1 { font-size: 19pt; letter-spacing: 1mm; }
header p { color: #666; }
.fields { display: flex; gap: 8mm; margin-top: 4mm; color: #222; text-align: left; }
.fields span { display: flex; flex: 1; gap: 2mm; white-space: nowrap; }
.fields span::after { flex: 1; border-bottom: 0.3mm solid #666; content: ""; }
table { width: 100%; border-spacing: 0; table-layout: fixed; }
tr { break-inside: avoid; page-break-inside: avoid; }
td { padding: 1.5mm 4mm 2.5mm 0; vertical-align: bottom; }
td + td { padding: 1.5mm 0 2.5mm 4mm; }
td b { display: inline-block; min-width: 7mm; color: #888; font-weight: 400; }
.lines { margin-top: 1.5mm; border-top: 0.25mm solid #9ab; }
.lines i { display: block; height: 4mm; border-bottom: 0.25mm solid #9ab; }
.lines i:nth-child(2) { border-bottom: 0.4mm solid #456; }
@media screen {
  body { max-width: 210mm; margin: 0 auto; padding: 6mm; }
}
@media screen and (max-width: 480px) {
  td, td + td { display: block; padding: 2mm 0 3mm; }
}
`;
