-- What a level can put on its stage beside its foes. Each is a foe row of its own; its "move", if it has one, is the skill id × 100 + 1.
-- Their templates are in content/templates/battle/weather and props; a level names them in its line of world/levels.lua.
local gift = require "world.gifts"

local ACTIVE, WEATHER = 1, 8

local all = {
  { id = 9001, name = { "晴", "Sun" },
    move = { kind = WEATHER, icon = "weather-sun", gift = gift("attack", 1.5, { on = "all", seconds = 10 }) } },
  { id = 9002, name = { "雨", "Rain" },
    move = { kind = WEATHER, icon = "weather-rain", gift = gift("revive", 1.5, { on = "all" }) } },
  { id = 9003, name = { "雪", "Snow" },
    move = { kind = WEATHER, icon = "weather-snow", at = "all", gift = gift("frozen", 3) } },
  { id = 9004, name = { "雷", "Thunder" },
    move = { kind = WEATHER, icon = "weather-thunder", at = "all", gift = gift("weaken", 3, { seconds = 10 }) } },
  { id = 9005, name = { "鼓石", "Drum Stone" },
    move = { kind = WEATHER, icon = "hammer", at = "all", gift = gift("dizzy", 2) } },
  { id = 9006, name = { "箭楼", "Watchtower" }, life = 1800, attack = 24,
    move = { kind = ACTIVE, icon = "fire-ball", look = "shot_shell", blow = 1 } },
  -- The two attacks of an arena tower.
  { id = 9007, name = { "喷火", "Fire Spray" }, move = { kind = ACTIVE, icon = "fire-rain", blow = 1 } },
  { id = 9008, name = { "炮弹", "Shell" }, move = { kind = ACTIVE, icon = "fire-ball", blow = 1.5, range = 500 } },
  { id = 9009, name = { "路障", "Barricade" }, life = 600 },
  -- The riddle lanterns, and what a right answer gives.
  { id = 9010, name = { "晾衣绳的谜", "Riddle of the Line" },
    move = { kind = WEATHER, icon = "revive", gift = gift("revive", 1.5, { on = "all" }) } },
  -- What stands on roads: the wings out of which foes step without end, and a pile of leaves to guard, with what Defend gives it.
  { id = 9018, name = { "侧幕", "Wings" } },
  { id = 9019, name = { "红叶堆", "Leaf Pile" }, life = 3000,
    move = { kind = WEATHER, icon = "guard", gift = gift("lifeShield", 1, { on = "self", seconds = 4 }) } },
}

local Props = { all = all, byId = {} }
for _, prop in ipairs(all) do
  Props.byId[prop.id] = prop
  if prop.move then prop.move.name = prop.name end
end

-- Adds the props to the rule of a foe table. With "perLevel" its keys are id × 1000 + level.
function Props.join(rule, perLevel, make)
  return {
    ids = function()
      local ids = rule.ids()
      for _, prop in ipairs(all) do ids[#ids + 1] = perLevel and prop.id * 1000 + 1 or prop.id end
      return ids
    end,
    make = function(id)
      local prop = Props.byId[perLevel and math.floor(id / 1000) or id]
      if prop then return make(id, prop, id % 1000) end
      return rule.make(id)
    end,
  }
end

return Props
