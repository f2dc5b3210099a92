-- The handicaps of the trial. Each adds its class to the score, and makes all foes stronger by a share or gives their leader a knack.
local Art = require "art"
local knackKinds = require "world.kinds"
local Text = require "text"

local Trials = {}

local FIRST_SKILL = 990000
local kinds = {
  life = { number = 1, icon = "handicap-life", name = { "皮厚", "Hardy" }, about = { "对手的生命 +%d%%", "Foes have %d%% more life" } },
  attack = { number = 2, icon = "handicap-attack", name = { "手重", "Heavy Hands" }, about = { "对手的攻击 +%d%%", "Foes hit %d%% harder" } },
  defence = { number = 3, icon = "handicap-defence", name = { "甲硬", "Armoured" }, about = { "对手的防御 +%d%%", "Foes have %d%% more defence" } },
}

Trials.handicaps = {
  { class = 1, raises = "life", percent = 15 }, { class = 1, raises = "attack", percent = 15 }, { class = 1, raises = "defence", percent = 60 },
  { class = 2, raises = "life", percent = 35 }, { class = 2, raises = "attack", percent = 35 },
  { class = 3, raises = "life", percent = 60 },
}
for place, handicap in ipairs(Trials.handicaps) do handicap.id, handicap.measure = FIRST_SKILL + place, kinds[handicap.raises].number end

-- Lines as in world/knacks.lua. Their points only count for the board, as the rewards end before.
Trials.knacks = {
  { class = 1, icon = "knack_5106", name = { "回声", "Echo" }, kind = knackKinds.passive,
    gift = { effect = 32, form = "0.08", on = "self", seconds = false },
    about = { "首领还你 8% 的伤害", "The leader returns 8% of every blow" } },
  { class = 2, icon = "knack_5024", name = { "鼓气", "Puffed Up" }, kind = knackKinds.gift, look = "gift_every", rests = 12,
    gift = { effect = 40, form = "1", seconds = 3, on = "self", look = "untouchable", icon = "untouchable" },
    about = { "首领每 12 秒鼓气三秒，只怕破防", "Leader puffs up: only Break helps" } },
  { class = 2, icon = "knack_5102", name = { "越转越快", "Faster and Faster" }, kind = knackKinds.gift, look = "gift_every", rests = 24, at = "all",
    gift = { effect = 57, form = "1.05", buff = 2, seconds = 12, on = "foe", icon = "haste" },
    about = { "音乐快 12 秒，歇 12 秒", "Music runs in fits and starts" } },
  { class = 3, icon = "knack_5103", name = { "尝一口", "Just a Taste" }, kind = knackKinds.passive,
    gift = { effect = 15, form = "0.3", on = "self", seconds = false },
    about = { "首领打掉多少，就补回三成", "Leader heals 30% of his blows" } },
}
for place, knack in ipairs(Trials.knacks) do knack.id = FIRST_SKILL + #Trials.handicaps + place end

-- The row of a handicap in the skill table; none for any other id.
function Trials.skill(id)
  local handicap = Trials.handicaps[id - FIRST_SKILL]
  if not handicap then return nil end
  local kind = kinds[handicap.raises]
  local about = { kind.about[1]:format(handicap.percent), kind.about[2]:format(handicap.percent) }
  return {
    Id = id, Name = kind.name[1], SkillDesc = about[1], IconId = Art.skill(kind.icon),
    NameID = Text.id("skills.name", id), SkillDescID = Text.id("skills.description", id),
    say = { name = kind.name, description = about },
  }
end

return Trials
