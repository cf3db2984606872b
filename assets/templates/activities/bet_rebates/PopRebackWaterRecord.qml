import "../records"

PopProfitLossRecord {
    component: "PopRebackWaterRecord"
    titleKey: "RebackWaterWndHistory"
    rowArt: "coins"
}
