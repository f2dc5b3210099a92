-- Picture, name, description, the amount of the first stage, and the measure of the server's Tally; "most" takes all that there are.
-- Saves name an achievement by its place, so new ones go to the end.
-- An achievement that comes "after" another continues where that one ends, and is hidden until then.
-- A measure with "lands" counts in each land by itself: its four stages ask for the stars of that land and the next three.
local Text = require "text"

local achievements = {
  { "first-win", { "开张", "Open for Business" }, { "赢 {0} 场", "Wins: {0}" }, 10, "Win" },
  { "first-win", { "稳稳的", "Steady" }, { "连赢 {0} 场", "Wins in a row: {0}" }, 2, "Streak" },
  { "first-win", { "全勤", "Never Absent" }, { "来 {0} 天", "Days: {0}" }, 5, "Days" },
  { "hundred-beats", { "四四拍", "Four by Four" }, { "敲 {0} 下鼓", "Taps: {0}" }, 500, "Tap" },
  { "hundred-beats", { "准", "Spot On" }, { "敲出 {0} 次完美", "Perfect: {0}" }, 50, "PerfectTap" },
  { "hundred-beats", { "好吵", "Good Noise" }, { "下 {0} 个口令", "Commands: {0}" }, 100, "Command" },
  { "long-combo", { "停不下来", "Can't Stop" }, { "连击到 {0}", "Combo: {0}" }, 2, "Combo" },
  { "long-combo", { "热场", "Warm House" }, { "热场 {0} 次", "Fevers: {0}" }, 10, "Fever" },
  { "long-combo", { "不断线", "Unbroken" }, { "连击不断，赢 {0} 关", "Levels: {0}" }, 3, "UnbrokenWin" },
  { "collector", { "认人", "Faces and Names" }, { "认识 {0} 位伙伴", "Partners: {0}" }, 1, "Partners" },
  { "collector", { "摘星", "Star Picker" }, { "给伙伴升 {0} 颗星", "Stars: {0}" }, 2, "PartnerStarUp" },
  { "smith", { "叮当", "Clang" }, { "强化 {0} 次", "Times strengthened: {0}" }, 20, "Strengthened" },
  { "smith", { "火候", "Just Hot Enough" }, { "锻造 {0} 次", "Times forged: {0}" }, 5, "Forged" },
  { "founder", { "有班底", "Backers" }, { "捐献 {0} 次", "Donations: {0}" }, 5, "Donation" },
  { "founder", { "自己人", "One of Us" }, { "参加 {0} 次戏班对台", "Play-offs: {0}" }, 2, "GuildFight" },
  { "rich", { "叮铃", "Jingle" }, { "得到 {0} 铜钱", "Coins: {0}" }, 100000, "GoldGained" },
  { "rich", { "请客", "My Treat" }, { "花掉 {0} 铜钱", "Spent: {0}" }, 50000, "GoldSpent" },
  { "traveller", { "出门", "Out the Door" }, { "赢下 {0} 关", "Levels: {0}" }, 4, "LevelsWon" },
  { "traveller", { "绕远路", "The Long Way" }, { "探索 {0} 次", "Trips: {0}" }, 5, "Discovery" },
  { "traveller", { "赶路", "Big Steps" }, { "走完 {0} 章", "Lands: {0}" }, 1, "Lands", most = 8 },
  { "reader", { "翻页", "Next Page" }, { "读 {0} 个故事", "Stories: {0}" }, 1, "StoryRead" },
  { "reader", { "开口", "Say It" }, { "大声读 {0} 个词", "Words aloud: {0}" }, 10, "WordReadAloud" },
  { "gardener", { "发芽", "Sprout" }, { "种 {0} 棵花", "Plants: {0}" }, 2, "Planted" },
  { "gardener", { "浇水", "Rain on Request" }, { "浇 {0} 次水", "Waterings: {0}" }, 5, "Watered" },
  { "gemcutter", { "闪一下", "Sparkle" }, { "得到 {0} 宝石", "Gems: {0}" }, 1000, "GemsGained" },
  { "gemcutter", { "省着花", "Thrifty" }, { "存下 {0} 宝石", "Saved: {0}" }, 300, "GemsHeld" },
  { "champion", { "擂主", "Ringmaster" }, { "擂台赢 {0} 场", "Arena wins: {0}" }, 5, "ArenaWin" },
  { "champion", { "不服", "Again" }, { "上 {0} 次擂台", "Arena fights: {0}" }, 10, "ArenaFight" },
  { "climber", { "一层", "One Floor" }, { "参加 {0} 次试炼", "Trials: {0}" }, 1, "TrialFight" },
  { "climber", { "再一层", "One More" }, { "试炼得 {0} 分", "Points: {0}" }, 10, "TrialScore", most = 144 },
  { "good-friend", { "你好", "Hello" }, { "交 {0} 位好友", "Friends: {0}" }, 1, "FriendMade" },
  { "good-friend", { "分你一半", "Half for You" }, { "送 {0} 次礼", "Gifts: {0}" }, 10, "FriendGift" },
  { "good-friend", { "读后感", "A Word on It" }, { "写 {0} 条留言", "Comments: {0}" }, 1, "Comment" },
  { "treasure", { "咔嗒", "Click" }, { "开 {0} 只箱子", "Chests: {0}" }, 10, "ChestOpened" },
  { "treasure", { "捡到宝", "Finders Keepers" }, { "捡到 {0} 样东西", "Drops: {0}" }, 50, "DropPicked" },
  { "cook", { "开饭", "Dinner's Ready" }, { "做 {0} 顿饭", "Meals: {0}" }, 5, "Cooked" },
  { "soul-caller", { "请", "After You" }, { "唤醒 {0} 件器魂", "Soul weapons: {0}" }, 1, "SoulWeaponCast", most = 10 },
  { "soul-caller", { "有灵", "Good Company" }, { "养 {0} 只心灵", "Spirits: {0}" }, 1, "SpiritCarried" },
  { "weather", { "带伞", "Bring an Umbrella" }, { "换 {0} 次天气", "Changes of weather: {0}" }, 5, "WeatherChange" },
  { "weather", { "收尾", "Big Finish" }, { "用 {0} 次必杀", "Ultimates: {0}" }, 5, "Ultimate" },
  { "first-win", { "连台好戏", "A Long Run" }, { "赢 {0} 场", "Wins: {0}" }, 320, "Win", most = 1280, after = 1 },
  { "hundred-beats", { "该换鼓皮了", "New Drumheads" }, { "敲 {0} 下鼓", "Taps: {0}" }, 12000, "Tap", most = 32000, after = 4 },
  { "smith", { "老师傅", "Old Hand" }, { "强化 {0} 次", "Times strengthened: {0}" }, 640, "Strengthened", most = 720, after = 12 },
  { "traveller", { "一颗不落", "Not One Missed" }, { "第 {1} 章摘 {0} 颗星", "Stars in land {1}: {0}" }, 24, "StarsIn_", lands = 1 },
  { "traveller", { "一路摘到天上", "All the Way Up" }, { "第 {1} 章摘 {0} 颗星", "Stars in land {1}: {0}" }, 24, "StarsIn_", lands = 5 },
}

local rows = {}
for id, line in ipairs(achievements) do
  local stages = {}
  for stage = 1, line.lands and 4 or 5 do
    stages[stage] = 10 * id + stage
    if not line.lands and line[4] * 2 ^ (stage - 1) >= (line.most or math.huge) then break end
  end
  rows[id] = {
    id = id, order = id, icon = "achieve-" .. line[1], targetID = table.concat(stages, ","),
    name = Text.id("achievements.name", id), desc = Text.id("achievements.description", id),
    server_base = line[4], server_counts = line[5], server_most = line.most, server_lands = line.lands, pre = line.after,
    say = { name = line[2], description = line[3] },
  }
end
return rows
