-- A soldier has one fate of each virtue, chosen by its vocation.
local Art = require "art"

local fates = {
  { "brave-sword", "剑胆", "Sword Heart" }, { "brave-tiger", "虎劲", "Tiger Vigour" },
  { "brave-flame", "火气", "Hot Temper" }, { "brave-drum", "鼓劲", "Drum Spirit" },
  { "just-shield", "守诺", "Kept Promise" }, { "just-eye", "明眼", "Clear Eye" },
  { "just-mountain", "稳如山", "Rock Steady" }, { "just-bell", "准点", "On the Dot" },
  { "hope-star", "望星", "Stargazer" }, { "hope-lantern", "提灯", "Lamp Bearer" },
  { "hope-sprout", "发芽", "First Sprout" }, { "hope-moon", "等月圆", "Full Moon" },
}

local rows = {}
for id, fate in ipairs(fates) do
  rows[id] = { id = id, name = fate[2], nameEN = fate[3], icon = Art.fate("fate-" .. fate[1]), attributeID = id }
end
return rows
