return {
  "CS_Shell_Command",
  "SC_DebugPrint",
}
