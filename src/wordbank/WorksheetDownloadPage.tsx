import { type PageProps, readParams } from '@/base/routeParams';
import { SheetPage } from './SheetPage';
import { getUnitSheet } from './wordLists';

/** The sheet for the words of a unit. */
export function WorksheetDownloadPage({ route }: PageProps) {
  const {
    tbuId,
    unitTitle = '',
    tbTitle = '',
    unitNo,
    isPrivate,
  } = readParams(route.params, {
    tbuId: 'number',
    unitTitle: 'text',
    tbTitle: 'text',
    unitNo: 'number',
    isPrivate: 'flag',
  });
  // The groups in a pupil's own book aren't counted.
  const number = unitNo && !isPrivate ? `第 ${unitNo} 单元` : '';
  return (
    <SheetPage
      title={unitTitle}
      after={[tbTitle, number].filter(Boolean).join(' · ')}
      name={['单词默写本', tbTitle, unitTitle].filter(Boolean).join(' ')}
      load={async () => (tbuId ? getUnitSheet(tbuId) : '')}
    />
  );
}
