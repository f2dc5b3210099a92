-- Every request and reply that travels between client and server, under its number. Each feature has its own file in events/.
-- A number is made from the name, so that it stays the same whatever else is added.
local eachFile = require "folder"

local LARGEST = 2147483647

local function number(name)
  local sum = 0
  for place = 1, #name do sum = (sum * 31 + name:byte(place)) % LARGEST end
  return sum
end

local events = {}
eachFile("events", function(names, file)
  for _, name in ipairs(names) do
    local id = number(name)
    if events[id] then error(("events/%s.lua: %s stands twice, or has the number of %s"):format(file, name, events[id]), 0) end
    events[id] = name
  end
end)
return events
