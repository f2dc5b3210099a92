-- Both the feats of a battle and the place of its combo on the level's board give a score, which earns the first tier whose "Score" is not
-- lower. A combo scores 4900, 130, 70 or, if it is shorter than an earlier one, 0. The box comes only with an unbroken combo.
local Text = require "text"
local Things = require "world.things"

local tiers = {
  { 50, "small", "有掌声", "A Few Claps", "book-music" },
  { 100, "middle", "有人叫好", "Cheers", "book-music, book-exp" },
  { 9999, "big", "满堂彩", "A Full House", "book-music, 2 book-exp, 5 gem" },
}

local rows = {}
for id, tier in ipairs(tiers) do
  local score, box, chinese, english, goods = unpack(tier)
  rows[id] = {
    id = id, Score = score, Title = chinese, titleID = Text.id("feat_tiers.title", id),
    StartBox = box .. "_opening", EndBox = box .. "_opened",
    server_reward = Things.goods(goods), say = { title = { chinese, english } },
  }
end
return rows
