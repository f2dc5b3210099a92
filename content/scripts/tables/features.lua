-- When each feature opens: at a player "level", or "after" winning a level. Those that open later bring a reward.
-- An average player ends the second to the sixth evening at about level 20, 36, 45, 57 and 67: each opens two to four features.
-- Screens ask by id, modules by name. A feature that a player has already opened stays open when it moves to a higher level.
local Art = require "art"
local Text = require "text"
local Things = require "world.things"

local features = {
  { 125, "BagModule", "背包", "Bag", "task-chest" },
  { 126, "LevelSelectModule", "出征", "Campaign", "task-chapter" },
  { 45, "BattleQueueModule", "阵容", "Line-up", "task-fight" },
  { 60, "SoulMasterModule", "主角", "Drummer", "task-drum" },
  -- What Yuanxiao explains in or before a fight, the finer control of its speed, and the line of the chat on other pages.
  { 149, "WeatherNews", "天气", "Weather", "task-drum", after = 1004, quiet = true },
  { 154, "TwoDrumsNews", "双鼓", "Two Drums", "task-drum", after = 1005, quiet = true },
  { 152, "SpeedSlider", "变速杆", "Speed Slider", "task-drum", after = 6006, quiet = true },
  { 153, "SmallChat", "闲聊", "Small Talk", "task-friend", after = 1003, quiet = true },
  -- Tasks of the last land, and those that follow the story.
  { 155, "LastLandTasks", "天宫的任务", "The Palace's Tasks", "task-chapter", after = 7008, quiet = true },
  { 156, "LaterTasks", "后来的任务", "Later Tasks", "task-chapter", after = 8008, quiet = true },
  { 16, "MailModule", "邮件", "Mail", "task-mail", after = 1001 },
  { 46, "TaskModule", "任务", "Tasks", "task-star", after = 1001 },
  { 62, "EquipBagModule", "装备", "Equipment", "task-equip", after = 1002 },
  { 58, "PickCardModule", "招募", "Draw", "task-draw", after = 1003 },
  { 59, "PartnerBagModule", "伙伴", "Partners", "task-partner", after = 1003 },
  { 44, "ExtractModule", "招兵", "Recruiting", "task-draw", after = 1003, quiet = true },
  { 64, "AdventureModule", "收成", "Harvest", "task-chest", after = 1005 },
  { 28, "SignInModule", "签到", "Sign-In", "task-gift", after = 1005 },
  { 30, "ActivityModule", "庙会", "Fairs", "task-gift", after = 1005, quiet = true },
  { 48, "MercenaryModule", "士兵", "Soldiers", "task-level", after = 1006 },
  { 53, "RizizModule", "元宵", "Yuanxiao", "task-companion", after = 1008 },
  { 128, "StudyModule", "书房", "Study", "task-read", after = 2004 },
  { 49, "ShopModule", "铺子", "Shops", "task-shop", level = 12 },
  { 69, "AchieveModule", "成就", "Feats", "task-star-up", level = 15 },
  { 26, "FriendModule", "好友", "Friends", "task-friend", level = 18 },
  { 74, "PartnerReturnModule", "伙伴重生", "Partner Return", "task-partner", level = 10, quiet = true },
  { 63, "WeaponSoulModule", "器魂", "Soul Weapons", "task-soul-weapon", level = 21, reward = "20 gem, soul-box" },
  { 51, "ArenaModule", "擂台", "Arena", "task-arena", level = 22 },
  { 55, "Spirit", "心灵", "Heart Spirits", "task-spirit", level = 25, reward = "20 gem, 3 spirit-bead" },
  { 56, "SpiritHarden", "心灵磨砺", "Hardening", "task-forge", level = 15, quiet = true },
  { 57, "SpiritSmelt", "心灵熔炼", "Smelting", "task-forge", level = 15, quiet = true },
  { 54, "Fate", "缘分", "Fates", "task-star", level = 15, quiet = true },
  { 47, "HeroSelectModule", "化妆间", "Mirror", "task-mirror", level = 30, reward = "20 gem, lamp-stone-life-1" },
  { 141, "equipmentslotlevel1", "帽子灯", "Hat Lamp", "task-mirror", level = 16, quiet = true },
  { 142, "equipmentslotlevel2", "外衣灯", "Coat Lamp", "task-mirror", level = 16, quiet = true },
  { 143, "equipmentslotlevel3", "靴子灯", "Boots Lamp", "task-mirror", level = 17, quiet = true },
  { 144, "equipmentslotlevel4", "项链灯", "Necklace Lamp", "task-mirror", level = 20, quiet = true },
  { 145, "equipmentslotlevel5", "护腕灯", "Wristband Lamp", "task-mirror", level = 18, quiet = true },
  { 146, "equipmentslotlevel6", "腰带灯", "Belt Lamp", "task-mirror", level = 19, quiet = true },
  { 147, "equipmentStuddedOpen", "灯石", "Lamp Stones", "task-mirror", level = 16, quiet = true },
  { 73, "TrialModule", "试炼塔", "Trial", "task-trial", level = 38 },
  { 97, "FamilyModule", "戏班", "Guild", "task-guild", level = 40 },
  { 98, "ExpeditionModule", "远征", "Expedition", "task-expedition", level = 42 },
  { 50, "GiftModule", "手艺", "Talents", "task-talent", level = 46 },
  { 127, "HangUpModule", "探索", "Discovery", "road-treasure", level = 49 },
  { 65, "BuildConfigModule", "搭配", "Presets", "task-equip", level = 59 },
  { 130, "GuildWar", "戏班对台", "Guild Play-Off", "task-boss", level = 64 },
}

local rows = {}
for line, feature in ipairs(features) do
  local id, name, chinese, english, icon = unpack(feature)
  local announced = (feature.level or feature.after) and not feature.quiet
  rows[line] = {
    id = id, name = name, nameID = Text.id("features.name", id), icon = Art.task(icon),
    parameter = ("%d,%d,-1"):format(feature.level or -1, feature.after or -1),
    isAdvanceNotice = announced and 1 or 0, reward = announced and Things.rewards(feature.reward or "20 gem") or nil,
    say = { name = { chinese, english } },
  }
end
return rows
