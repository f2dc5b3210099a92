-- What using a thing does, under the thing's own id.
local Things = require "world.things"

local function contents(list) return list and Things.written(list, "NUMBER,ID,COUNT", "|") end

local rows = {}
for _, thing in ipairs(Things.all) do
  if thing.holds or thing.byChance or thing.makes or thing.opens or thing.teaches or thing.endsWait then
    table.insert(rows, {
      id = thing.id, giftList = contents(thing.holds), dropShow = contents(thing.byChance), jump = thing.opens, attribute = thing.teaches,
      server_endsWait = thing.endsWait,
      compoundInfo = thing.makes and thing.needs .. "|" .. Things.id(thing.makes),
    })
  end
end
return rows
