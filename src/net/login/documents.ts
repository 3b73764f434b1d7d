import { readParams } from '@/base/routeParams';

/** The agreements by the type that names their file. */
export const AgreementMap = {
  service: '服务条款',
  private: '隐私政策',
  protect: '儿童信息保护',
} as const;

export type DocumentType = keyof typeof AgreementMap;

export const documentTypes = Object.keys(AgreementMap) as DocumentType[];

/** The type can come from a link and becomes part of a path: anything that isn't a plain name is nothing. */
export function readDocumentType(param: unknown): string {
  const { type = '' } = readParams({ type: param ?? 'service' }, { type: 'text' });
  return /^[\w-]+$/.test(type) ? type : '';
}

export function documentTitle(type: string): string {
  return Object.hasOwn(AgreementMap, type) ? AgreementMap[type as DocumentType] : '协议';
}

/** A whole page around the fragment that the file storage holds. */
export function documentPage(fragment: string, bottomSpace: number): string {
  return `<!DOCTYPE html>
<html lang="zh-CN">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<style>
body { max-width: 720px; margin: 0 auto; padding: 16px 16px ${bottomSpace}px; font: 14px/1.7 -apple-system, Roboto, Helvetica, Arial, sans-serif; color: #11181c; overflow-wrap: anywhere; }
img { max-width: 100%; height: auto; }
p { margin: 0 0 12px; }
h3 { margin: 24px 0 8px; font-size: 16px; }
</style>
</head>
<body>${fragment}</body>
</html>`;
}
