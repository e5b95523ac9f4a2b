import type { ComponentProps } from 'react';
import { getCategoryDisplayName } from '@/farm/jobBlocks/sowPlant/cropNames';
import type { VarietyCategory } from '@/farm/fields/types';
import { AppText } from '@/ui/AppText';
import { COLOR_BLACK_60 } from '@/ui/theme';

type VarietyNameProps = ComponentProps<typeof AppText> & { category: VarietyCategory | undefined; name: string };

/** "Apple MABSD • Gala" */
export const VarietyName = ({ category, name, ...rest }: VarietyNameProps) => (
  <AppText weight="bold" numberOfLines={1} {...rest}>
    {getCategoryDisplayName(category)}
    {category?.eppoCode && <AppText style={{ fontSize: 12, color: COLOR_BLACK_60 }}> {category.eppoCode}</AppText>}
    {name !== '' && ` • ${name}`}
  </AppText>
);
