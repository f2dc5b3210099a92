-- What each prop of gears.lua does and how much it takes.
return {
  { Id = 1, IsCanDestroy = true, Obstruct = true, Life = 200 },
  { Id = 2, IsCanDestroy = true, Obstruct = true, Life = 600 },
  { Id = 3, IsCanDestroy = true, IsContinuous = true, TriggerInterval = 3,
    TriggerRange = 600, DamageRange = 80, DamageValue = 12, Life = 400 },
}
