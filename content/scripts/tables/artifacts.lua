-- Each artifact is a chain from locked (quality 0) to quality 5; on a discovery it gives 2 % for each quality.
local Things = require "world.things"

local rows = {}
for place, thing in ipairs(Things.ofKind "artifact") do
  for quality = 0, 5 do
    local id = 10 * place + quality
    table.insert(rows, {
      id = id, EquipmentId = thing.id, place = place, quality = quality, promoteID = quality < 5 and id + 1 or 0,
      needDo = 100 * (quality + 1), [thing.helps] = 0.02 * quality,
    })
  end
end
return rows
