import Box from '@mui/material/Box'
import { type Theme, useTheme } from '@mui/material/styles'
import Typography from '@mui/material/Typography'
import { ChartsAxisHighlight } from '@mui/x-charts/ChartsAxisHighlight'
import { ChartsDataProvider } from '@mui/x-charts/ChartsDataProvider'
import { ChartsGrid } from '@mui/x-charts/ChartsGrid'
import { ChartsLegend } from '@mui/x-charts/ChartsLegend'
import { ChartsSurface } from '@mui/x-charts/ChartsSurface'
import { ChartsTooltipContainer, useAxesTooltip } from '@mui/x-charts/ChartsTooltip'
import { ChartsXAxis } from '@mui/x-charts/ChartsXAxis'
import { ChartsYAxis } from '@mui/x-charts/ChartsYAxis'
import { LineHighlightPlot, LinePlot } from '@mui/x-charts/LineChart'
import { styleMixins } from '#/components/layout/styleMixins'
import { DateFormatter } from '#/i18n/formats'
import { useTranslator } from '#/i18n/useTranslator'
import { formatAmount } from '#/shell/data/amounts'
import type { SalesChartData } from './chartData'

const size = { width: 700, height: 370 }
const monthAndDay = (time: Date | number) => DateFormatter.formatDate(time, 'MM/DD')

const frame = ({ palette }: Theme) => ({
  position: 'relative',
  minHeight: 410,
  overflow: 'hidden',
  borderRadius: 2,
  bgcolor: 'background.default',
  '&& :is(.MuiChartsAxis-line, .MuiChartsAxis-tick, .MuiChartsGrid-line)': { stroke: palette.grey[200] },
  '& .MuiLineChart-line': { strokeWidth: 3 },
})

// A mouse has no other way to the earlier days than the bar.
const scroller = {
  overflow: 'auto hidden',
  scrollbarWidth: 'thin',
  '@media (hover: none)': styleMixins.hideScrollbar,
}

const showLatestDays = (element: HTMLElement | null) => element?.scrollTo({ left: element.scrollWidth })

export function SalesLineChart({ chart }: { chart: SalesChartData }) {
  const { t } = useTranslator('consoleData')
  const { palette, typography } = useTheme()
  const { fontSize, fontWeight } = typography.overline
  const tickLabelStyle = { fontSize, fill: palette.text.hint }
  const top = chart.amountTicks.at(-1)
  const axisWidth = 20 + 6 * formatAmount(top).length
  const lines = [
    { label: t('label0'), color: palette.primary.main },
    { label: t('label1'), color: palette.secondary.main },
  ]
  return (
    <Box sx={frame}>
      <ChartsDataProvider
        {...size}
        skipAnimation
        margin={{ top: 20, right: 8, bottom: 0, left: 0 }}
        series={lines.map((line, index) => ({
          ...line,
          type: 'line',
          curve: 'linear',
          shape: 'circle',
          labelMarkType: 'square',
          data: chart.series[index],
        }))}
        xAxis={[
          {
            scaleType: 'time',
            data: chart.times,
            min: chart.start,
            max: chart.end,
            domainLimit: 'strict',
            tickInterval: chart.timeTicks,
            valueFormatter: monthAndDay,
            tickLabelStyle,
          },
        ]}
        yAxis={[
          {
            min: 0,
            max: top,
            width: axisWidth,
            tickInterval: chart.amountTicks,
            disableTicks: true,
            valueFormatter: (amount: number) => formatAmount(amount),
            tickLabelStyle,
          },
        ]}
      >
        <Box ref={showLatestDays} sx={scroller}>
          <Box
            role="img"
            aria-label={t('cardTitle')}
            sx={{ ...size, '&& > *': { touchAction: 'pan-x pan-y' } }}
          >
            <ChartsSurface>
              <ChartsGrid horizontal />
              <ChartsXAxis />
              <LinePlot />
              <ChartsAxisHighlight x="line" />
              <LineHighlightPlot />
            </ChartsSurface>
          </Box>
        </Box>
        {/* The amounts stay in place while the days scroll under them. */}
        <Box
          component="svg"
          sx={{ position: 'absolute', top: 0, width: axisWidth + 1, height: size.height, bgcolor: 'inherit' }}
        >
          <ChartsYAxis />
        </Box>
        <ChartsLegend
          direction="horizontal"
          sx={{ justifyContent: 'center', fontSize, fontWeight, color: 'text.primary' }}
        />
        <ChartsTooltipContainer trigger="axis">
          <SalesOfTheDay />
        </ChartsTooltipContainer>
      </ChartsDataProvider>
    </Box>
  )
}

function SalesOfTheDay() {
  const [point] = useAxesTooltip<'line'>() ?? []
  if (!point) return null
  return (
    <Box sx={{ px: 3, py: 2, borderRadius: 1, bgcolor: 'rgba(0,0,0,0.72)' }}>
      {point.seriesItems.map(({ seriesId, color, value }) => (
        <Typography
          key={seriesId}
          variant="subtitle2"
          component="p"
          sx={{ pl: 2, borderLeft: `3px solid ${color}`, color: 'common.white', whiteSpace: 'pre' }}
        >
          {`${point.axisFormattedValue}   ￥${formatAmount(value)}`}
        </Typography>
      ))}
    </Box>
  )
}
