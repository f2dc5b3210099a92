-- Each land has a lesson on film, the last one its own. Players share their own films under the same id.
local lands = require "world.lands"

local lessons = { "踩准拍子", "连击与热场", "换个天气" }
local rows = {}
for land = 1, #lands do rows[land] = { id = 100 * land, info = 100 * land, name = lessons[(land - 1) % #lessons + 1] } end
rows[#lands].name = "说晚安"
return rows
