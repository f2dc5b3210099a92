-- Each artifact is a chain from locked (quality 0) to quality 5; on a discovery it gives 2 % for each quality.
local Text = require "text"
local Things = require "world.things"

local rows = {}
for _, thing in ipairs(Things.ofKind "artifact") do
  if not thing.raised then
    local place = thing.id % 100
    for quality = 0, Things.lastArtifactQuality do
      local id = 10 * place + quality
      table.insert(rows, {
        id = id, EquipmentId = thing.id + 1000 * quality, place = place, quality = quality,
        promoteID = quality < Things.lastArtifactQuality and id + 1 or 0, name = Text.id("items.name", thing.id),
        description = Text.id("items.description", thing.id), needDo = 100 * (quality + 1), [thing.helps] = 0.02 * quality,
      })
    end
  end
end
return rows
