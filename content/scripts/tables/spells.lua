-- The nodes of the tree, one for each spell of world/spells.lua.
local Spells = require "world.spells"

local rows = {}
for line, spell in ipairs(Spells.all) do
  rows[line] = {
    id = spell.id, groupID = spell.tree, treeType = spell.tree, previousIDStr = spell.after, skillID = spell.skill, Lock = 1,
    des = spell.name[1], curses = spell.words,
    server_effect = spell.effect[1], server_value = spell.effect[2], server_seconds = 60 * (spell.effect.lasts or 0),
    server_fights = spell.effect.fights,
  }
end
return rows
