-- What one point of each basic attribute gives the army, in millionths. The names stand in attribute_kinds.lua.
local Text = require "text"

local kinds = {
  { id = 30, propDefine = "ROLE_STRENGTH", attrPercentage = "at,1000" },
  { id = 31, propDefine = "ROLE_AGILE", attrPercentage = "Dodge,300" },
  { id = 32, propDefine = "ROLE_STAMINA", attrPercentage = "maxHp,1000" },
  { id = 33, propDefine = "ROLE_FORTUNATE", attrPercentage = "cri,500" },
  { id = 34, propDefine = "ROLE_SPIRIT", attrPercentage = "df,1000|HealEff,500" },
}
for _, kind in ipairs(kinds) do kind.nameID = Text.id("attribute_kinds.name", kind.id) end
return kinds
