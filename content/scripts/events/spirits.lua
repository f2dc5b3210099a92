return {
  "CS_HardenSpirit",
  "SC_HardenSpirit",
  "CS_SetCarrySpirit",
  "SC_SetCarrySpirit",
  "CS_SmeltSpirits",
  "SC_SmeltSpirits",
  "SC_SpiritErrcode",
}
