import { type ComponentType, useState } from 'react';
import { EachElement, type ElementProps } from '@/practice/activity/EachElement';
import type { ActivityProps } from '@/practice/activity/props';
import { pagedTips } from '@/practice/tips';
import { TipsPage } from './TipsPage';

interface AfterTipsProps extends ActivityProps {
  page: ComponentType<ElementProps>;
}

/** Questions that pages of explanation may come before; from the first question the way leads back to them. */
export function AfterTips(props: AfterTipsProps) {
  const [isReading, setReading] = useState(true);
  const [pageIndex, setPageIndex] = useState(0);
  return (
    <EachElement
      {...props}
      beforeFirst={() => setReading(true)}
      before={({ visit, content, elements }) => {
        const tips = isReading && pagedTips(content?.tips);
        if (!tips) return null;
        const done = () => setReading(false);
        return (
          <TipsPage key={pageIndex} {...{ visit, tips, elements, pageIndex, setPageIndex }} onDone={done} />
        );
      }}
    />
  );
}
