-- A sound's name is its clip, unless a row here gives it another. To change the click of all buttons, change the first row.
return {
  { id = 1, eventName = "OnClick", group = "ui", audioClip = "OnClick" },
  { id = 2, eventName = "Back", group = "ui", audioClip = "Back" },
}
