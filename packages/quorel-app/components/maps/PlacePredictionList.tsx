import Divider from '@mui/material/Divider'
import List from '@mui/material/List'
import ListItemButton from '@mui/material/ListItemButton'
import Typography from '@mui/material/Typography'
import { Icons } from 'quorel-ui'
import { Fragment } from 'react'
import { PlainBox } from '#/components/layout/boxes'
import type { PlacePrediction } from './mapService'

type Props = { predictions: readonly PlacePrediction[]; onSelect: (prediction: PlacePrediction) => unknown }

export const PlacePredictionList = ({ predictions, onSelect }: Props) => (
  <List disablePadding>
    {predictions.map((prediction) => (
      <Fragment key={prediction.placeId}>
        <ListItemButton onClick={() => onSelect(prediction)} sx={{ gap: 3, px: 5 }}>
          <Icons.Pin />
          <PlainBox sx={{ minWidth: 0 }}>
            <Typography variant="body2">{prediction.mainText}</Typography>
            <Typography variant="caption" component="p" color="textSecondary">
              {prediction.secondaryText}
            </Typography>
          </PlainBox>
        </ListItemButton>
        <Divider />
      </Fragment>
    ))}
  </List>
)
