import Box from '@mui/material/Box'
import Typography from '@mui/material/Typography'
import { type ReactNode, useEffect, useRef, useState } from 'react'
import { useGeolocation } from '#/components/location/useGeolocation'
import { useIsInsideRadius } from '#/components/location/useIsInsideRadius'
import { GpsAreaModal } from '#/components/maps/GpsAreaModal'
import {
  fetchPlaceDetails,
  fetchPlacePredictions,
  type PlaceDetails,
  type PlacePrediction,
} from '#/components/maps/mapService'
import { PlaceSearchModal } from '#/components/maps/PlaceSearchModal'
import { type BottomSheetHandle, BottomSheetModal } from '#/components/overlays/BottomSheetModal'
import { useImageEdit } from '#/components/uploads/useImageEdit'
import type { Upload } from '#/components/uploads/useStorageUpload'
import { useUpload } from '#/components/uploads/useUpload'

const Press = ({ onClick, children }: { onClick: () => unknown; children: ReactNode }) => (
  <button type="button" onClick={onClick}>
    {children}
  </button>
)

/** Shows the sheet, uploads and maps for journeys. */
export default function DevicePage() {
  return (
    <Box sx={{ height: 3000, p: 5 }}>
      <Typography variant="h1">Device</Typography>
      <SheetPart />
      <UploadPart />
      <MapPart />
    </Box>
  )
}

const rows = Array.from({ length: 60 }, (_, index) => `Row ${index + 1}`)

function SheetPart() {
  const sheet = useRef<BottomSheetHandle>(null)
  const [open, setOpen] = useState(false)
  const [paying, setPaying] = useState(false)
  const [closed, setClosed] = useState(0)
  return (
    <section>
      <Press onClick={() => setOpen(true)}>Open</Press>
      <output aria-label="Times closed">{closed}</output>
      <BottomSheetModal
        ref={sheet}
        open={open}
        onClose={() => {
          setOpen(false)
          setClosed((count) => count + 1)
        }}
        breakpoints={[0, 0.6, 0.95]}
        initialBreakpoint={0.6}
        handle
        canDismiss={!paying}
      >
        <Box sx={{ p: 5, pt: 8 }}>
          <Press onClick={() => setPaying((before) => !before)}>{paying ? 'Paid' : 'Pay'}</Press>
          <Press onClick={() => sheet.current?.dismiss()}>Dismiss</Press>
          <Press onClick={() => setOpen(false)}>Close</Press>
          {rows.map((row) => (
            <p key={row}>{row}</p>
          ))}
        </Box>
      </BottomSheetModal>
    </section>
  )
}

function UploadPart() {
  const [uploaded, setUploaded] = useState<Upload>()
  const video = useUpload('video')
  const picture = useImageEdit({ callback: setUploaded })
  return (
    <section>
      <Press onClick={async () => setUploaded(await video.choose())}>Video</Press>
      <Press onClick={picture.handleChoseFile}>Picture</Press>
      <progress max={100} value={video.progress} />
      {uploaded && <a href={uploaded.fileUrl}>{uploaded.tmpPath}</a>}
      {picture.filePathAfterCrop && <img src={picture.filePathAfterCrop} alt="Cut" width={300} />}
      <picture.ImageEditModal {...picture.ModalProps} />
    </section>
  )
}

const hall = { latitude: 35.6702, longitude: 139.7027, radius: 300 }

function MapPart() {
  const [shown, setShown] = useState<'area' | 'search'>()
  const [predictions, setPredictions] = useState<PlacePrediction[]>([])
  const [place, setPlace] = useState<PlaceDetails>()
  const [specified, setSpecified] = useState('')
  const { permission, currentLocation, requestPermission, watch, unwatch } = useGeolocation()
  const { isInside } = useIsInsideRadius({ locations: [hall, currentLocation], radius: hall.radius })

  // biome-ignore lint/correctness/useExhaustiveDependencies: the watch belongs to the permission
  useEffect(() => {
    void watch()
    return () => void unwatch()
  }, [permission])

  return (
    <section>
      <Press onClick={requestPermission}>Locate</Press>
      <Press onClick={() => setShown('area')}>Area</Press>
      <Press onClick={() => setShown('search')}>Place</Press>
      <output aria-label="Place">{specified}</output>
      <GpsAreaModal
        open={shown === 'area'}
        onClose={() => setShown(undefined)}
        targetData={hall}
        currentData={currentLocation}
        isInside={isInside}
      />
      <PlaceSearchModal
        open={shown === 'search'}
        onClose={() => setShown(undefined)}
        currentData={currentLocation}
        predictions={predictions}
        place={place}
        onSearch={async ({ keyword }) => keyword && setPredictions(await fetchPlacePredictions(keyword))}
        onSelectPlace={async (choice) => {
          const details = await fetchPlaceDetails(choice)
          if (!details.ok) throw details.error
          setPlace(details.value)
        }}
        onSpecify={(chosen) => {
          setSpecified(JSON.stringify(chosen))
          setShown(undefined)
        }}
      />
    </section>
  )
}
