-- The main line and the daily tasks: picture (also the event that counts), title, what to do, how many.
local Art = require "art"
local Things = require "world.things"

local MAIN, DAILY = 1, 2
local HOLD_OUT, BEAT_FOES = 20, 21

local mainLine = {
  { "mail", "拆第一封信", "打开一封信", 1 },
  { "drum", "敲对四下", "敲出 4 下完美", 4 },
  { "fight", "叫醒稻阶", "赢下 1 关", 1 },
  { "partner", "认识莲莲", "拥有 1 位伙伴", 1 },
  { "gift", "挑个朋友", "挑 1 份见面礼", 1 },
  { "equip", "穿暖和", "穿上 1 件装备", 1 },
  { "draw", "十张票", "招募 10 次", 10 },
  { "boss", "请走老箱爷", "请老箱爷谢幕", 1 },
  { "companion", "元宵饿了", "喂元宵 1 次", 1 },
  { "level", "长到十级", "升到 10 级", 10 },
  { "star", "六颗星", "得到 6 颗星", 6 },
  { "chest", "开星星箱", "打开 1 只星星箱", 1 },
  { "shop", "逛铺子", "在铺子里买 1 样东西", 1 },
  { "friend", "交个朋友", "交 1 位好友", 1 },
  { "garden", "种向日葵", "种 1 棵花", 1 },
  { "quiz", "答四道题", "答 4 道题", 4 },
  { "read", "读一个故事", "读 1 个故事", 1 },
  { "soul-weapon", "请剑说话", "唤醒 1 件器魂", 1 },
  { "arena", "上擂台", "上 1 次擂台", 1 },
  { "spirit", "养只心灵", "养 1 只心灵", 1 },
  { "forge", "敲打敲打", "锻造 1 次", 1 },
  { "guild", "进戏班", "加入 1 个戏班", 1 },
  { "talent", "学门手艺", "学 1 门手艺", 1 },
  { "trial", "上塔看看", "参加 1 次试炼", 1 },
  { "star-up", "升颗星", "给伙伴升 1 颗星", 1 },
  { "expedition", "出趟远门", "远征 1 次", 1 },
  { "cook", "煮碗面", "做 1 顿饭", 1 },
  { "gem", "攒两千宝石", "一共得到 2000 宝石", 2000 },
  { "stamina", "吃五千个桃", "一共吃掉 5000 个桃子", 5000 },
  { "chapter", "说晚安", "走完 8 章", 8 },
}

local daily = {
  { "fight", "开场十回", "出征 10 次", 10 },
  { "drum", "手准", "敲出 20 下完美", 20 },
  { "stamina", "好胃口", "吃掉 120 个桃子", 120 },
  { "chest", "收成", "领 1 次收成", 1 },
  { "draw", "认识新朋友", "招募 1 次", 1 },
  { "equip", "擦亮行头", "强化 3 次", 3 },
  { "arena", "以鼓会友", "上 2 次擂台", 2 },
  { "friend", "分你一半", "给好友送 3 次礼", 3 },
  { "read", "开口", "大声读 1 个词", 1 },
  { "quiz", "想一想", "答完 1 组题", 1 },
  { "companion", "开饭", "喂元宵 1 次", 1 },
  { "garden", "浇水", "给花浇 1 次水", 1 },
}

local rows = {}

local function add(id, mainType, task, reward)
  local picture, title, description, amount = unpack(task)
  table.insert(rows, {
    id = id, q_mainType = mainType, q_name = title, q_task_desc = description, q_done_event = picture, q_time = amount,
    q_resIcon = Art.task("task-" .. picture), q_rewards_goods = Things.written(reward, "ID_COUNT", ";"),
  })
  return rows[#rows]
end

for step, task in ipairs(mainLine) do
  local row = add(1000 + step, MAIN, task, "30 gem, 2 book-exp" .. (step % 10 == 0 and ", gift-blue" or ""))
  row.q_pre_task, row.q_next_task = step > 1 and row.id - 1 or 0, step < #mainLine and row.id + 1 or 0
end
for line, task in ipairs(daily) do add(2000 + line, DAILY, task, "5 gem").q_rewards_exp = 40 end

-- What an air wall asks of the army; these are in no list of tasks.
local function levelTask(id, kind, amount, line)
  table.insert(rows, { id = id, q_subType = kind, q_end_argument = amount, q_task_desc = line[1], q_task_english = line[2] })
end
levelTask(100, HOLD_OUT, 20, { "符帘挡路：再撑 {0} 秒", "Charms bar the way: hold out for {0} s" })
levelTask(101, BEAT_FOES, 3, { "符帘挡路：打倒对手 {0}", "Charms bar the way: foes beaten {0}" })
return rows
