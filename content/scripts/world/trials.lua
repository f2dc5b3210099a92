-- The handicaps of the trial. Each makes all foes stronger by a share and adds its class to the score.
local Art = require "art"
local Text = require "text"

local Trials = {}

local FIRST_SKILL = 990000
local kinds = {
  life = { number = 1, icon = "second-wind", name = { "皮厚", "Hardy" }, about = { "对手的生命 +%d%%", "Foes have %d%% more life" } },
  attack = { number = 2, icon = "courage", name = { "手重", "Heavy Hands" }, about = { "对手的攻击 +%d%%", "Foes hit %d%% harder" } },
  defence = { number = 3, icon = "thick-hide", name = { "甲硬", "Armoured" }, about = { "对手的防御 +%d%%", "Foes have %d%% more defence" } },
}

Trials.handicaps = {
  { class = 1, raises = "life", percent = 15 }, { class = 1, raises = "attack", percent = 15 }, { class = 1, raises = "defence", percent = 60 },
  { class = 2, raises = "life", percent = 35 }, { class = 2, raises = "attack", percent = 35 },
  { class = 3, raises = "life", percent = 60 },
}
for place, handicap in ipairs(Trials.handicaps) do handicap.id, handicap.measure = FIRST_SKILL + place, kinds[handicap.raises].number end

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
