import { gql } from '@apollo/client';

export const HarvestBatchFragment = gql`
  fragment HarvestBatchFragment on HarvestBatch {
    id
    date
    variety
    totalVolume
    soldVolume
    wasteVolume
    totalPieces
    soldPieces
    wastePieces
    field {
      id
      name
    }
    customId
    comment
  }
`;
