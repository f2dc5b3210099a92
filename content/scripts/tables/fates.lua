-- A soldier has one fate of each virtue, chosen by its vocation.
local Art = require "art"

local fates = {
  { "brave-sword", "剑胆" }, { "brave-tiger", "虎劲" }, { "brave-flame", "火气" }, { "brave-drum", "鼓劲" },
  { "just-shield", "守诺" }, { "just-eye", "明眼" }, { "just-mountain", "稳如山" }, { "just-bell", "准点" },
  { "hope-star", "望星" }, { "hope-lantern", "提灯" }, { "hope-sprout", "发芽" }, { "hope-moon", "等月圆" },
}

local rows = {}
for id, fate in ipairs(fates) do rows[id] = { id = id, name = fate[2], icon = Art.fate("fate-" .. fate[1]), attributeID = id } end
return rows
