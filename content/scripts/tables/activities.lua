-- The gifts of the first seven days, and the notice at login.
local Things = require "world.things"

local days = { "sword-2", "2 ticket-draw", "100 gem", "gift-blue", "5 moon-stone", "3 ticket-draw", "choose-box-3" }

return {
  { id = 1, type = 1, name = "七日好礼", desc = "头七天，每天来都有一份礼。", tip = "不用连着来。", timeDesc = "一直都在",
    condition = "{1,2,3,4,5,6,7}", subtitleID = "[300011,300012,300013,300014,300015,300016,300017]",
    reward = Things.written(table.concat(days, ","), "{ID,COUNT}", ",") },
  { id = 2, type = 2, name = "今晚有戏", desc = "稻阶的靴子又吵起来了。新来的鼓手请坐前排。", timeDesc = "一直都在" },
}
