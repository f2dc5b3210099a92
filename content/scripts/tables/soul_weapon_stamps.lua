-- The five stamps, which mark every second star.
local Text = require "text"

local rows = {}
for stamp = 1, 5 do
  local star = 2 * stamp
  rows[stamp] = {
    id = stamp, Type = stamp, UnlockTxt = Text.id("soul_weapon_stamps.description", stamp),
    say = { description = { star .. " 星的印记", "The mark of " .. star .. " stars" } },
  }
end
return rows
