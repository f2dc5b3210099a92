-- The props that a stage can hold; "ProfabName" is a picture of the pack "props".
return {
  { Id = 1, Name = "路障", Description = "敲开它才能过去。", Level = 1, ProfabName = "barricade", AttributesID = 1 },
  { Id = 2, Name = "营帐", Description = "对手从这里出来。", Level = 1, ProfabName = "camp-trunk", AttributesID = 2 },
  { Id = 3, Name = "箭楼", Description = "隔一会儿就射一箭。", Level = 1, ProfabName = "tower-foes", AttributesID = 3 },
}
