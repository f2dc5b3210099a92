-- What Yuanxiao says when the player's level opens a feature. A step has the feature's id, and runs at the feature's level.
local Step = require "guide_step"
local Store = require "store"

local steps = {
  { 49, zh = "铺子开张了！看看不要钱，我天天看。", en = "The shops are open! Looking is free. I look every day." },
  { 63, zh = "旧兵器里住着器魂。到“主角”里请一位出来，帮你打。", en = "Old weapons have souls. Ask one to help you, on the Drummer's page." },
  { 51, zh = "擂台搭好了。别的鼓手在台上，赢了有奖，输了有茶。", en = "The arena is ready. Winners get prizes, and the others get tea." },
  { 47, zh = "化妆间的镜子有六盏灯，都睡着了。喂它们几件旧衣服吧！", en = "The dressing room's mirror has six sleeping lamps. Feed them some old clothes!" },
}

for _, step in ipairs(steps) do
  local feature = Store.rows("features", function(row) return row.id == step[1] end)[1]
  step[2], step.level, step.view = Step.read, feature.parameter:match("^%d+"), "MainView"
  step.wait, step.waits, step.saves = 1500, true, true
end
return Step.rows(steps)
