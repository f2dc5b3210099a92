-- The main numbers of foe_attributes.lua in whole values, under the same ids.
local Campaign = require "world.campaign"
local Store = require "store"

return Campaign.perFoeLevel(function(id, _, level)
  local numbers = Store.row("foe_attributes", id)
  return {
    Id = id, Level = level, Hp = numbers.Hp, At = math.floor((numbers.AtMin + numbers.AtMax) / 2), Df = numbers.Df, power = numbers.power,
    MoveSpeed = numbers.MoveSpeed, SeeDistance = numbers.SeeDistance, AlertDistance = numbers.AlertDistance,
  }
end)
