import Typography from '@mui/material/Typography'
import { CautionText, Divider, EmphasizedNumber } from '../../index.ts'
import { Specimen } from '../Specimen.tsx'

const styles = [
  'h1',
  'h2',
  'h3',
  'h4',
  'h5',
  'subtitle1',
  'subtitle2',
  'body1',
  'body2',
  'button',
  'caption',
  'overline',
] as const

export default function TextsSection() {
  return (
    <>
      <Specimen name="Type styles" sx={{ display: 'grid', gap: 3 }}>
        {styles.map((variant) => (
          <Typography key={variant} variant={variant} component="div">
            あつめて、つながる。 {variant}
          </Typography>
        ))}
      </Specimen>
      <Specimen name="EmphasizedNumber" sx={{ alignItems: 'baseline' }}>
        <EmphasizedNumber variant="h1">¥12,800</EmphasizedNumber>
        <EmphasizedNumber variant="h2">3,450 pt</EmphasizedNumber>
        <EmphasizedNumber variant="h4">128</EmphasizedNumber>
        <EmphasizedNumber variant="subtitle2">16 / 24</EmphasizedNumber>
      </Specimen>
      <Specimen name="CautionText" sx={{ display: 'grid' }}>
        <CautionText>お申し込み後のキャンセルはできません。</CautionText>
        <CautionText type="info">発送まで2週間ほどかかります。</CautionText>
        <CautionText type="normal">受け取りには会員証が必要です。</CautionText>
        <CautionText hiddenIcon>お届け先をご確認ください。</CautionText>
      </Specimen>
      <Specimen name="Divider" sx={{ display: 'grid' }}>
        <Divider />
        <Divider light={false} />
        <Divider dot light={false} />
      </Specimen>
    </>
  )
}
