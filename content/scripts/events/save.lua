return {
  "SC_SaveState",
}
