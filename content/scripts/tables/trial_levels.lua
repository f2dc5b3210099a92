-- Each floor is its land's boss again, and opens when that boss has been beaten.
local Campaign = require "world.campaign"
local Store = require "store"
local Things = require "world.things"
local Trials = require "world.trials"
local lands = require "world.lands"

local ember, gem, coin = Things.id "soul-ember", Things.id "gem", Things.id "coin"

-- One reward for each point that the handicaps can bring.
local pool, effects, rewards = {}, {}, {}
for place, handicap in ipairs(Trials.handicaps) do
  pool[place] = ("%d|%d|%d|1"):format(handicap.id, handicap.class, handicap.class)
  effects[place] = ("%d|%d|%d"):format(handicap.id, handicap.measure, handicap.percent)
  for _ = 1, handicap.class do
    local score = #rewards + 1
    rewards[score] = score % 2 == 1 and ("%d|%d|%d"):format(ember, 2 + score, score) or ("%d|%d|%d"):format(gem, 5 * score, score)
  end
end

local LEADERS_SKILL, mostPoints = 4, #rewards
for _, knack in ipairs(Trials.knacks) do
  mostPoints = mostPoints + knack.class
  pool[#pool + 1] = ("%d|%d|%d|1"):format(knack.id, knack.class, knack.class)
  effects[#effects + 1] = ("%d|%d|0"):format(knack.id, LEADERS_SKILL)
end

local rows = {}
for chapter in ipairs(lands) do
  local row = Store.row("levels", Campaign.levelId(Campaign.roads.trial, chapter, Campaign.perChapter))
  local bands = {}
  for band = 1, 3 do
    local over = band < 3 and 4 * band or mostPoints + 1
    bands[band] = ("%d|%d|%d_%d,%d_%d"):format(4 * band - 4, over, ember, band, coin, 200 * (chapter + band))
  end
  row.levelIcon, row.handicaps = "land" .. chapter, table.concat(effects, ",")
  row.openCondition = Campaign.levelId(Campaign.roads.normal, chapter, Campaign.perChapter)
  row.scoreReward, row.buffPool, row.purgeReward = table.concat(rewards, ","), table.concat(pool, ","), table.concat(bands, ";")
  rows[chapter] = row
end
return rows
