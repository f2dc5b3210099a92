-- Doors to the screens. Buttons (view="2"), tasks and the sources of things ("jump = 2") name one by its number. Those with a place are
-- shown in the city by themselves, in this order: on the "left", or in the "tray" that folds out.
-- opens: the event that opens the screen, or its template. page: the page that it starts with.
-- feature: the row of features.lua that must be open to use the door; if it is not, a hint says when it opens.
-- lock: the row without which the city does not show the door, if that is another one.
-- A new feature takes the number of its row in features.lua.
local doors = {
  { 1, opens = "OPEN_BAG_VIEW", feature = 125 },
  { 34, opens = "OPEN_BAG_VIEW", page = "tabGift", feature = 125 },
  { 19, "Tasks", "left", "tasks", { "任务", "Tasks" }, opens = "ADD_TASK_VIEW", feature = 46, badge = "TaskEntry" },
  { 23, "Mail", "left", "mail", { "邮件", "Mail" }, opens = "MAIL_MODEL_ADD", lock = 16, badge = "MailEntry" },
  { 22, "Friends", "left", "friends", { "好友", "Friends" }, opens = "FRIEND_MODEL_ADD", lock = 26, badge = "FriendEntry" },
  { 2, "Shop", "left", "shop", { "铺子", "Shops" }, opens = "Shop_MODEL_ADD", page = "Shop", feature = 49 },
  { 15, opens = "Shop_MODEL_ADD", page = "Arear", feature = 51 },
  { 33, opens = "Shop_MODEL_ADD", page = "Guild", feature = 97 },
  { 37, opens = "Shop_MODEL_ADD", page = "Other", feature = 49 },
  { 38, opens = "Shop_MODEL_ADD", page = "Food", feature = 53 },
  { 39, opens = "Shop_MODEL_ADD", page = "Medicine", feature = 53 },
  { 40, opens = "Shop_MODEL_ADD", page = "Training", feature = 53 },

  { 201, "Lands", "tray", "campaign", { "八方", "Lands" }, opens = "MiniMapPanel@01", badge = "MiniMapEntry" },
  { 21, "SignIn", "tray", "sign_in", { "签到", "Sign-In" }, opens = "OPEN_SIGNIN_VIEW", lock = 28, badge = "SignInEntry" },
  { 202, "sevenDayTrans", "tray", "seven_days", { "庙会", "Fairs" }, opens = "SevenDayLogin@01", lock = 30, badge = "SevenDayLoginEntry" },
  { 6, "Soldiers", "tray", "soldiers", { "士兵", "Soldiers" }, opens = "OPEN_MERCENARY_VIEW", feature = 48, badge = "48" },
  { 32, opens = "OPEN_MERCENARY_VIEW", page = "MercenaryUpgrade" },
  { 36, opens = "OPEN_MERCENARY_VIEW", page = "Compound", feature = 48 },
  { 203, "Album", "tray", "handbook", { "图鉴", "Album" }, opens = "PartnerCollectPanel@01", lock = 59, badge = "PartnerCollectEntry" },
  { 204, "Achievements", "tray", "achievements", { "成就", "Feats" }, opens = "AchieveMainView@01", lock = 69, badge = "AchievementEntry" },
  { 205, "Unlocks", "tray", "unlock", { "新功能", "Unlocks" }, opens = "ActiveSystemPanel@01", badge = "OpenFunctionEntry" },
  { 7, "Mirror", "tray", "mirror", { "化妆间", "Mirror" }, opens = "HERO_SELECT_MODEL_ADD", page = "Equip", feature = 47, badge = "47" },
  { 8, opens = "HERO_SELECT_MODEL_ADD", page = "Inlay", feature = 47 },
  { 12, opens = "HERO_SELECT_MODEL_ADD", page = "Intensify", feature = 47 },
  { 26, "Spirits", "tray", "spirits", { "心灵", "Spirits" }, opens = "RIZIZ_MODEL_ADD", feature = 53, lock = 55 },
  { 13, opens = "RIZIZ_MODEL_ADD", feature = 53 },
  { 25, "Talents", "tray", "talents", { "手艺", "Talents" }, opens = "Gift_MODEL_ADD", feature = 50 },
  { 206, "btnTree", "tray", "god_tree", { "咒语树", "Spells" }, opens = "SkillTreeView@01", lock = 53 },
  { 24, "Chat", "tray", "chat", { "聊天", "Chat" }, opens = "ChatSystem_MODEL_ADD", badge = "ChatEntry" },
  { 207, "btnStudy", "tray", "bookcase", { "书房", "Study" }, opens = "StudyView@01", lock = 128 },
  { 53, "Discovery", "tray", "adventure", { "探索", "Discovery" }, opens = "HangUpModule_add", feature = 127, badge = "127" },
  { 9, "Arena", "tray", "arena", { "擂台", "Arena" }, opens = "ARENA_MODEL_ADD", feature = 51 },
  { 29, "Guild", "tray", "guild", { "戏班", "Guild" }, opens = "Family_MODEL_ADD", feature = 97, badge = "GuildEntry" },
  { 208, "Trial", "tray", "trial", { "试炼塔", "Trial" }, opens = "TrialPanel@01", lock = 73, badge = "TrialMainBtn" },
  { 30, "Expedition", "tray", "expedition", { "远征", "Expedition" }, opens = "Expedition_MODEL_ADD", feature = 98 },
  { 18, "Rankings", "tray", "rankings", { "排行", "Rankings" }, opens = "Ranking_MODEL_ADD" },
  { 16, "Vip", "tray", "vip", { "戏迷", "Fan Club" }, opens = "VIP_MODEL_ADD", page = "VipPrivilegePage", lock = 28 },
  { 17, opens = "VIP_MODEL_ADD", page = "VipRechargePage" },

  { 3, opens = "LEVEL_SELECT_ADD", page = "Chapter" },
  { 4, opens = "LEVEL_SELECT_ADD", page = "Chapter" },
  { 14, opens = "LEVEL_SELECT_ADD" },
  { 28, opens = "LEVEL_SELECT_ADD", page = "PVE" },
  { 31, opens = "LEVEL_SELECT_ADD", feature = 126 },
  { 5, opens = "Extract_MODEL_ADD", feature = 44 },
  { 10, opens = "ResetPowerView@01" },
  { 11, opens = "ResetGoldView@01" },
  { 27, opens = "Add_BattleQueueModel", feature = 45 },
  { 58, opens = "CC_ChangeToggleUI", page = "PickCardPanel@01", feature = 58 },
  { 59, opens = "CC_ChangeToggleUI", page = "PartnerListPanel@02", feature = 59 },
  { 62, opens = "CC_ChangeToggleUI", page = "CharacterPanel@01", feature = 62 },
  { 63, opens = "WeaponSoulShow@01", feature = 63 },
  { 64, opens = "CS_ADVENTURE_SETTLEMENT", feature = 64 },
  { 70, opens = "HomeView@01", feature = 53 },
  { 35, opens = "HomeView@01", page = "garden", feature = 53 },
}

local rows = {}
for line, door in ipairs(doors) do
  local id, name, place, icon, text = unpack(door)
  rows[line] = {
    id = id, name = name, place = place, icon = icon, chinese = text and text[1], english = text and text[2],
    opens = door.opens, page = door.page, feature = door.feature or 0, lock = door.lock or door.feature or 0, badge = door.badge,
  }
end
return rows
