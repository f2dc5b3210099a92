-- What one attribute point gives. Percentages are in millionths.
local Text = require "text"

local kinds = {
  { id = 30, propDefine = "ROLE_STRENGTH", attributes = "AtMin,1|AtMax,1", say = { name = { "力气", "Strength" } } },
  { id = 31, propDefine = "ROLE_AGILE", attrPercentage = "Dodge,500", say = { name = { "身手", "Agility" } } },
  { id = 32, propDefine = "ROLE_FORTUNATE", attrPercentage = "cri,1000", say = { name = { "运气", "Luck" } } },
  { id = 33, propDefine = "ROLE_STAMINA", attributes = "maxHp,20", say = { name = { "体格", "Stamina" } } },
  { id = 34, propDefine = "ROLE_SPIRIT", attributes = "df,2", say = { name = { "精神", "Spirit" } } },
}
for _, kind in ipairs(kinds) do kind.nameID = Text.id("player_points.name", kind.id) end
return kinds
