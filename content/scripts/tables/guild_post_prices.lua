-- The gems paid for a post go into the guild's chest.
local Store = require "store"
local Things = require "world.things"

local prices = { 500, 300, 200, 100, 0 }

local rows = {}
for line, post in ipairs(Store.rows "guild_posts") do
  rows[line] = {
    id = post.id, position = post.id, cost = prices[post.id], reward = Things.id "coin-guild", thanks = post.server_thanks,
    description = ("%s每天领 %d 戏班币。"):format(post.name, post.server_thanks),
    english = ("The %s is thanked with %d guild coins a day."):format(post.english, post.server_thanks),
  }
end
return rows
