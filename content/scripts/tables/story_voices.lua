-- The sounds of battle_stories.lua. Nobody speaks in this play, so they are signals.
return {
  { id = 1, path = "ui", fileName = "dialogue_open_01_001" },
}
