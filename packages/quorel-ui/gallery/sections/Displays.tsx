import Box from '@mui/material/Box'
import Typography from '@mui/material/Typography'
import {
  GachaTicketThumbnail,
  Image,
  ItemImageArea,
  ItemImageAreaSkeleton,
  Layout,
  MaterialArea,
  PointDisplay,
  SerialNumber,
  StoreItemImageArea,
  StoreItemImageAreaSkeleton,
  SwipeGuide,
  Tag,
} from '../../index.ts'
import { picture } from '../picture.ts'
import { Specimen } from '../Specimen.tsx'

const card = picture(250, 400)
const goods = picture(300, 300, 20)

export default function DisplaysSection() {
  return (
    <>
      <Specimen name="ItemImageArea">
        <ItemImageArea src={card} size="x-small" />
        <ItemImageArea src={card} size="small" />
        <ItemImageArea src={card} href="#Displays" />
        <ItemImageArea src={card} noItem />
      </Specimen>
      <Specimen name="ItemImageAreaSkeleton">
        <ItemImageAreaSkeleton size="x-small" />
        <ItemImageAreaSkeleton size="small" />
        <ItemImageAreaSkeleton />
      </Specimen>
      <Specimen name="StoreItemImageArea">
        <StoreItemImageArea src={goods} size="small" />
        <StoreItemImageArea src={goods} />
        <StoreItemImageArea src={goods} noItem />
      </Specimen>
      <Specimen name="StoreItemImageAreaSkeleton">
        <StoreItemImageAreaSkeleton size="small" />
        <StoreItemImageAreaSkeleton />
      </Specimen>
      <Specimen name="MaterialArea">
        <MaterialArea type="image" resource={{ imageUrl: goods }} sx={{ width: 160, height: 160 }} />
        <MaterialArea type="audio" resource={{ resourceName: 'ライブ音源 2024.mp3' }} />
        <MaterialArea type="pdf" disabled resource={{ resourceName: '会報 第12号.pdf' }} />
      </Specimen>
      <Specimen name="PointDisplay">
        <PointDisplay point="1,200" size="small" />
        <PointDisplay point="1,200" />
        <PointDisplay point="1,200" size="large" />
        <PointDisplay point="1,200" size="small" paymentType="credit_card" />
        <PointDisplay point="1,200" paymentType="credit_card" />
        <PointDisplay point="1,200" size="large" paymentType="credit_card" />
      </Specimen>
      <Specimen name="SerialNumber, Tag">
        <SerialNumber label="#0012 / 0100" />
        <Tag label="販売中" color="primary" />
        <Tag label="予約受付" color="secondary" />
        <Tag label="終了" color="default" />
        <Tag label="売り切れ" color="error" />
      </Specimen>
      <Specimen name="Image, GachaTicketThumbnail">
        <Image src={goods} alt="" width={72} height={72} />
        <Box sx={{ width: 36, height: 32 }}>
          <GachaTicketThumbnail src={picture(36, 32, 45)} />
        </Box>
      </Specimen>
      <Specimen name="SwipeGuide">
        <Box sx={{ p: 6, borderRadius: 2, backgroundImage: 'linear-gradient(135deg, #1640A1, #27CFCF)' }}>
          <SwipeGuide />
        </Box>
      </Specimen>
      <Specimen name="Layout.Container" sx={{ p: 0 }}>
        <Layout.Container sx={{ bgcolor: 'grey.50', borderRadius: 2 }}>
          <Typography variant="body2">ページの内容</Typography>
        </Layout.Container>
      </Specimen>
    </>
  )
}
