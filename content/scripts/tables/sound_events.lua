-- A sound's name is its clip, unless a row here gives it another: { id = 1, eventName = "OnClick", audioClip = "tab" }.
return {}
