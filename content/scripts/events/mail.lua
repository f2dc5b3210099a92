return {
  "CS_DELETE_EMAIL",
  "CS_READ_EMAIL",
  "SC_READ_EMAIL",
}
