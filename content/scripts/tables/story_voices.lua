-- The sounds of battle_stories.lua. Nobody speaks in this play, so they are signals.
return {
  { id = 1, path = "ui", fileName = "dialogue_open_01_001" },
  { id = 2, path = "ui", fileName = "answer_right" },
  { id = 3, path = "ui", fileName = "toast" },
}
