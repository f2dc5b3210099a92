-- The four peoples from which a new role is chosen.
local Cast = require "world.cast"
local Text = require "text"

local names = { { "灯族", "Lantern People" }, { "绒族", "Tail People" }, { "澜族", "Tide People" }, { "翎族", "Plume People" } }

local rows = {}
for race, player in ipairs(Cast.players) do
  rows[race] = {
    id = race, name = Text.id("races.name", race), picture = player.picture, icon = player.picture,
    introduce = Text.id("races.introduce", race), dialogueBigIcon = player.id,
    say = { name = names[race], introduce = { player.picture .. "Intro", player.picture .. "Intro-en" } },
  }
end
return rows
