import type { FlashListProps } from '@shopify/flash-list';
import { Fragment, isValidElement } from 'react';
import { View } from 'react-native';

/** Draws all rows: without a screen the real list has no room for any. */
export const FlashList = <Row,>({ data, renderItem, ListHeaderComponent }: FlashListProps<Row>) => (
  <View>
    {isValidElement(ListHeaderComponent) && ListHeaderComponent}
    {data?.map((item, index) => (
      <Fragment key={index}>{renderItem?.({ item, index, target: 'Cell' })}</Fragment>
    ))}
  </View>
);
