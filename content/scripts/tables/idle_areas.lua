-- The idle reward of each land, by the hour: the coins of four wins, a book and one of the land's goods.
local Balance = require "world.balance"
local Campaign = require "world.campaign"
local Things = require "world.things"
local lands = require "world.lands"

local rows = {}
for chapter, land in ipairs(lands) do
  local coins = 4 * Balance.coins(Campaign.foeLevel(chapter, 4))
  rows[chapter] = { id = chapter, BaseReward = Things.goods(("%d coin, book-exp, %s"):format(coins, land.material)) }
end
return rows
