-- What the food taken along brings to a discovery. "difficulty" is the text that explains it.
local Art = require "art"
local Text = require "text"

local rows = {
  { "road-blessing", { "好日子", "Good Day" }, { "铜钱多一点", "A few more coins" }, addition = 0.05 },
  { "road-fight", { "热闹", "Busy Road" }, { "路上对手多", "More fights on the way" }, fightChance = 0.1 },
  { "road-treasure", { "眼尖", "Keen Eyes" }, { "更容易捡到宝", "More finds on the way" }, treasureChance = 0.1 },
  { "road-mud", { "慢慢走", "Slow Walk" }, { "走得慢，看得细", "Slower, but with a closer look" },
    speedChance = -0.1, treasureChance = 0.15 },
  { "road-fog", { "起雾", "Mist" }, { "对手少，捡得多", "Fewer fights, more finds" }, fightChance = -0.1, treasureChance = 0.15 },
  { "road-speed", { "顺风", "Fair Wind" }, { "走得比平时远", "Further than usual" }, speedChance = 0.1 },
}

for id, row in ipairs(rows) do
  row.id, row.icon, row.say = id, Art.task(row[1]), { name = row[2], about = row[3] }
  row.name, row.difficulty = Text.id("discovery_luck.name", id), Text.id("discovery_luck.about", id)
  row[1], row[2], row[3] = nil, nil, nil
end
return rows
