-- The main line and the daily tasks: picture, title, what to do, how many, and the measure of the server's Tally.
-- Saves name a task by its place in its list, so new ones go to the end.
-- "opens" is the row of features.lua without which a task is not offered, "jump" the view that its button opens. Of the main line, only the
-- first few open tasks are offered; those with "first" come before all others.
local Art = require "art"
local Things = require "world.things"

local MAIN, DAILY = 1, 2
local TASKS, LAST_LAND, AFTER_THE_STORY = 46, 155, 156
local HOLD_OUT, BEAT_FOES, BEAT_ONE = 20, 21, 22

local mainLine = {
  { "mail", { "拆第一封信", "First Letter" }, { "打开一封信", "Open a letter" }, 1, "MailOpened", opens = 16, jump = 23 },
  { "drum", { "敲对四下", "Four Good Taps" }, { "敲出 4 次完美", "Drum 4 perfect commands" }, 4, "PerfectTap", jump = 31 },
  { "fight", { "叫醒稻阶", "Wake Rice Steps" }, { "赢下 1 关", "Win a level" }, 1, "LevelsWon", jump = 31 },
  { "partner", { "认识莲莲", "Meet Lian" }, { "拥有 1 位伙伴", "Have a partner" }, 1, "Partners", jump = 31 },
  { "gift", { "挑个朋友", "Pick a Friend" }, { "挑 1 份见面礼", "Choose from a gift" }, 1, "GiftChosen", jump = 34 },
  { "equip", { "穿暖和", "Dress Warmly" }, { "穿上 1 件装备", "Put on a piece of equipment" }, 1, "Equipped", opens = 62, jump = 62 },
  { "draw", { "十张票", "Ten Tickets" }, { "招募 10 次", "Draw 10 cards" }, 10, "CardDrawn", opens = 58, jump = 58 },
  { "boss", { "请走老箱爷", "Move a Trunk" }, { "在 1-8 请老箱爷谢幕", "Have Grandpa Trunk take a bow at 1-8" }, 1, "5_1008", jump = 31 },
  { "companion", { "元宵饿了", "Yuanxiao Is Hungry" }, { "喂元宵 1 次", "Feed Yuanxiao" }, 1, "CompanionFed", opens = 53, jump = 70 },
  { "level", { "长到十级", "Reach Level Ten" }, { "升到 10 级", "Reach level 10" }, 10, "Level", jump = 31 },
  { "star", { "六颗星", "Six Stars" }, { "得到 6 颗星", "Earn 6 stars" }, 6, "Stars", jump = 31 },
  { "chest", { "开星星箱", "Open the Star Box" }, { "打开 1 只星星箱", "Open a star box" }, 1, "StarBoxOpened", jump = 31 },
  { "shop", { "逛铺子", "Window Shopping" }, { "在铺子里买 1 样东西", "Buy something in a shop" }, 1, "Purchase", opens = 49, jump = 2 },
  { "friend", { "交个朋友", "Make a Friend" }, { "交 1 位好友", "Make a friend" }, 1, "FriendMade", opens = 26, jump = 22 },
  { "garden", { "种向日葵", "Plant a Sunflower" }, { "种 1 棵花", "Plant a flower" }, 1, "Planted", opens = 53, jump = 35 },
  { "quiz", { "答四道题", "Four Questions" }, { "答 4 道题", "Answer 4 questions" }, 4, "QuestionAnswered", opens = 128, jump = 207 },
  { "read", { "读一个故事", "Read a Story" }, { "读 1 个故事", "Read a story" }, 1, "StoryRead", opens = 128, jump = 207 },
  { "soul-weapon", { "请剑说话", "Let a Sword Speak" }, { "唤醒 1 件器魂", "Wake a soul weapon" }, 1, "SoulWeaponCast", opens = 63, jump = 63 },
  { "arena", { "上擂台", "Into the Ring" }, { "上 1 次擂台", "Fight in the arena" }, 1, "ArenaFight", opens = 51, jump = 9 },
  { "spirit", { "养只心灵", "Keep a Spirit" }, { "养 1 只心灵", "Carry a heart spirit" }, 1, "SpiritCarried", opens = 55, jump = 26 },
  { "forge", { "敲打敲打", "A Bit of Hammering" }, { "锻造 1 次", "Forge once" }, 1, "Forged", opens = 62, jump = 62 },
  { "guild", { "进戏班", "Join a Guild" }, { "加入 1 个戏班", "Join a guild" }, 1, "GuildJoined", opens = 97, jump = 29 },
  { "talent", { "学门手艺", "Learn a Talent" }, { "学 1 门手艺", "Learn a talent" }, 1, "TalentLearnt", opens = 50, jump = 25 },
  { "trial", { "上塔看看", "Up the Tower" }, { "参加 1 次试炼", "Fight in the trial" }, 1, "TrialFight", opens = 73, jump = 208 },
  { "star-up", { "升颗星", "Raise a Star" }, { "给伙伴升 1 颗星", "Give a partner a star" }, 1, "PartnerStarUp", opens = 59, jump = 59 },
  { "expedition", { "出趟远门", "A Long Walk" }, { "远征 1 次", "Go on an expedition" }, 1, "Expedition", opens = 98, jump = 30 },
  { "cook", { "煮碗面", "Cook Noodles" }, { "给元宵做 1 顿饭", "Serve Yuanxiao a meal" }, 1, "Cooked", opens = 53, jump = 70 },
  { "gem", { "攒两千宝石", "Two Thousand Gems" }, { "一共得到 2000 宝石", "Gain 2,000 gems in all" }, 2000, "GemsGained" },
  { "stamina", { "吃一千个桃", "A Thousand Peaches" }, { "一共吃掉 1000 个桃子", "Spend 1,000 peaches in all" }, 1000, "StaminaSpent", jump = 31 },
  { "chapter", { "说晚安", "Say Good Night" }, { "走完 8 章", "Finish 8 chapters" }, 8, "Lands", opens = LAST_LAND, jump = 31, first = true },
  { "boss", { "再演一场", "One More Show" }, { "在精英 1-8 请老箱爷谢幕", "See Grandpa Trunk bow at Elite 1-8" }, 1, "5_20008",
    opens = AFTER_THE_STORY, jump = 31, first = true, reward = "100 gem, 3 ticket-draw" },
  { "star", { "明天也说晚安", "Good Night, Again" }, { "在精英 8-8 说晚安", "Say good night at Elite 8-8" }, 1, "5_20708",
    opens = AFTER_THE_STORY, jump = 31, first = true, reward = "200 gem, gift-plum" },
  { "chapter", { "做个好梦", "Sweet Dreams" }, { "在噩梦 8-8 说晚安", "Say good night at Nightmare 8-8" }, 1, "5_30708",
    opens = AFTER_THE_STORY, jump = 31, first = true, reward = "300 gem, gift-round" },
}

local daily = {
  { "fight", { "开场十回", "Ten Curtains" }, { "出征 10 次", "Play 10 levels" }, 10, "Fight", jump = 31 },
  { "drum", { "手准", "Steady Hands" }, { "敲出 20 次完美", "Drum 20 perfect commands" }, 20, "PerfectTap", jump = 31 },
  { "stamina", { "好胃口", "Good Appetite" }, { "吃掉 80 个桃子", "Spend 80 peaches" }, 80, "StaminaSpent", jump = 31 },
  { "chest", { "收成", "Harvest" }, { "领 1 次收成", "Collect the harvest" }, 1, "IdleCollected", opens = 64, jump = 64 },
  { "draw", { "认识新朋友", "New Faces" }, { "招募 1 次", "Draw a card" }, 1, "CardDrawn", opens = 58, jump = 58 },
  { "equip", { "擦亮行头", "Spit and Polish" }, { "强化 3 次", "Strengthen 3 times" }, 3, "Strengthened", opens = 62, jump = 62 },
  { "arena", { "以鼓会友", "Drum Up Friends" }, { "上 2 次擂台", "Fight twice in the arena" }, 2, "ArenaFight", opens = 51, jump = 9 },
  { "friend", { "分你一半", "Half for You" }, { "给好友送 3 次礼", "Send friends 3 gifts" }, 3, "FriendGift", opens = 26, jump = 22 },
  { "read", { "开口", "Speak Up" }, { "大声读 1 个词", "Read a word aloud" }, 1, "WordReadAloud", opens = 128, jump = 207 },
  { "quiz", { "想一想", "Think It Over" }, { "答完 1 组题", "Finish a set of questions" }, 1, "SeriesFinished", opens = 128, jump = 207 },
  { "companion", { "开饭", "Dinner Time" }, { "喂元宵 1 次", "Feed Yuanxiao" }, 1, "CompanionFed", opens = 53, jump = 70 },
  { "garden", { "浇水", "Watering" }, { "给花浇 1 次水", "Water a flower" }, 1, "Watered", opens = 53, jump = 35 },
}

local rows = {}

local function add(id, mainType, task, reward)
  local picture, title, description, amount, measure = unpack(task)
  table.insert(rows, {
    id = id, q_mainType = mainType, q_name = title[1], q_name_english = title[2], q_task_desc = description[1],
    q_task_english = description[2], q_done_event = measure, q_time = amount, q_task_jump = task.jump, server_feature = task.opens or TASKS,
    q_resIcon = Art.task("task-" .. picture), q_rewards_goods = Things.written(reward, "ID_COUNT", ";"),
  })
  return rows[#rows]
end

for step, task in ipairs(mainLine) do
  local row = add(1000 + step, MAIN, task, task.reward or "30 gem, 2 book-exp" .. (step % 10 == 0 and ", gift-blue" or ""))
  row.q_pre_task, row.q_next_task = step > 1 and row.id - 1 or 0, step < #mainLine and row.id + 1 or 0
  row.server_first = task.first and 1 or 0
end
for line, task in ipairs(daily) do add(2000 + line, DAILY, task, "5 gem").q_rewards_exp = 40 end

-- The number of wins in one season of the guild war; they are paid with the win.
for line, wins in ipairs { 1, 5, 15 } do
  table.insert(rows, {
    id = 4000 + line, q_mainType = 4, q_time = wins, q_rewards_goods = Things.written(10 * line .. " gem", "ID_COUNT", ";"),
  })
end

-- The tasks of air walls, which are in no list of tasks. One of the army's units says a bubble when a
-- task begins, and another when it is done.
local function levelTask(id, kind, amount, says, line)
  table.insert(rows, {
    id = id, q_subType = kind, q_end_argument = amount, q_task_desc = line[1], q_task_english = line[2],
    q_start_bubble = says, q_end_bubble = 692,
  })
end
levelTask(100, HOLD_OUT, 20, "691", { "路被挡住了：再撑 {0} 秒", "The road is barred: hold out for {0} s" })
levelTask(101, BEAT_FOES, 3, "693", { "路被挡住了：打倒对手 {0}", "The road is barred: foes beaten {0}" })
-- A task about one foe: "amount" is the foe's station.
for station = 1, 6 do
  levelTask(109 + station, BEAT_ONE, station, station < 6 and "694" or "694,695",
    { "路不通：先请{0}谢幕", "The road is shut until {0} takes a bow" })
end
return rows
