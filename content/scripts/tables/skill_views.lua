-- When the motions of a skill strike, in milliseconds. For reference only: what a battle shows is set in the Skill_ templates.
return {
  { Id = 1, Name = "attack", PlayMode = 1, HitMagicDelay = 200 },
  { Id = 2, Name = "skill2", PlayMode = 1, HitMagicDelay = 300 },
  { Id = 3, Name = "skill", PlayMode = 1, HitMagicDelay = 500 },
  { Id = 4, Name = "skill3", PlayMode = 1, HitMagicDelay = 500 },
}
