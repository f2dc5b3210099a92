-- What the road may bring to a discovery.
local Art = require "art"

return {
  { id = 1, icon = Art.task "road-fight", name = "热闹", difficulty = "路上对手多", fightChance = 0.1 },
  { id = 2, icon = Art.task "road-speed", name = "顺风", difficulty = "走得比平时快", speedChance = 0.1 },
  { id = 3, icon = Art.task "road-treasure", name = "眼尖", difficulty = "更容易捡到宝", treasureChance = 0.1 },
  { id = 4, icon = Art.task "road-blessing", name = "好日子", difficulty = "什么都多一点", addition = 0.05 },
  { id = 5, icon = Art.task "road-mud", name = "泥路", difficulty = "走得慢，看得细", speedChance = -0.1, treasureChance = 0.05 },
  { id = 6, icon = Art.task "road-fog", name = "起雾", difficulty = "谁也看不见谁", fightChance = -0.1 },
}
