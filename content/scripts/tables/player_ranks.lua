-- One Lamp to Ten Lamps. Each rank adds ten points to all five basic attributes and three to spend freely.
local Text = require "text"
local Things = require "world.things"

local chinese = { "一", "两", "三", "四", "五", "六", "七", "八", "九", "十" }
local english = { "One Lamp", "Two", "Three", "Four", "Five", "Six", "Seven", "Eight", "Nine", "Ten" }
local links = { 1, 2, 2, 3, 3, 4, 4, 5, 5, 5 }

local rows = {}
for rank, slots in ipairs(links) do
  local level = math.max(8 * (rank - 1), 1)
  rows[rank] = {
    id = rank, rank = rank, name = Text.id("player_ranks.name", rank), image = rank, needLevel = level, linkNumber = slots,
    consume = Things.goods(rank .. " sun-stone"), attribute = ("30,N|33,N|32,N|31,N|34,N"):gsub("N", 10 * (rank - 1)),
    attributePoints = 3 * (rank - 1),
    conversionRate = 10000, say = { name = { chinese[rank] .. "盏灯", english[rank] .. (rank > 1 and " Lamps" or "") } },
  }
end
return rows
