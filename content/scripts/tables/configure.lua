-- Loose tuning values. The client asks for ids below 1000 by number, and for the others by name.
local Balance = require "world.balance"
local Campaign = require "world.campaign"
local Things = require "world.things"
local lands = require "world.lands"

local levels = {}
for chapter = 1, #lands do
  for _, id in ipairs(Campaign.levelIds(Campaign.roads.normal, chapter)) do levels[#levels + 1] = (#levels + 1) .. "|" .. id end
end

local lessons, films = {}, { "beat", "fever", "weather" }
for land = 1, #lands do lessons[land] = 100 * land .. "," .. films[(land - 1) % #films + 1] end
lessons[#lands] = 100 * #lands .. ",good-night"

-- The answers to the riddles in the bosses' letters are gift codes, one for each land.
local codes = "LANTERN=" .. Things.goods "2000 coin, 50 gem"
for answer in ("GOAT CAT HAT INK SPOON CRAB LADDER ROPE"):gmatch "%a+" do
  codes = codes .. ";" .. answer .. "=" .. Things.goods "20 gem, sun-stone"
end

-- How much a command fills the gauge of a relayed fight, out of 1000.
local function everyCommand(energy)
  return (("Attack|Move|Fanji|PoFang|Jump|Dodge|shake"):gsub("%a+", "%0=" .. energy))
end

local numbered = {
  { 1, "gemMosaic", "15|1,30|2,45|3" }, -- player level, inlay level
  { 2, "gemMosaicLevel", "15|1,30|2,45|3" },
  { 7, "soldierUpgradeGoods", Things.written("book-exp, book-exp-2, book-exp-3", "ID", ",") },
  { 15, "instantGiftScale", 1 },
  { 17, "recruitingGems", 0.02 }, -- for each minute that a draw of the recruiting post still has to wait
  { 20, "perfectEnergy", everyCommand(90) },
  { 21, "goodEnergy", everyCommand(60) },
  { 22, "soldierMaxLevel", Balance.lastLevel },
  { 23, "fateMaxLevel", 5 },
  { 24, "teamPropertyDamage", 0.1 }, -- percent for each point of a virtue
  { 25, "teamPropertyMinDamage", -1 }, -- the ten points that every army has anyway give nothing
  { 29, "vipMaxLevel", 12 },
  { 30, "mindWearLevels", "15|30|45" },
  { 31, "mindSynthesisLevels", "15|20|30|40|50" },
  { 33, "coinPrices", "10|10|20|20|40|40|80|80" }, -- gems for the first, second, … purchase of a day
  { 34, "coinAmounts", "3000|3000|6000|6000|12000|12000|24000|24000" },
  { 35, "peachesBought", 60 },
  { 36, "peachPrices", "50|50|100|100|200|200" },
  { 37, "fightPrices", "20|40|60|80" },
  { 42, "arenaFights", 5 },
  { 67, "lineUpLevels", "1,1,6,8" }, -- the player levels at which the second to fifth place of the army open
  -- What is said about Yuanxiao's droppings: one, two, three, and any while he is ill.
  { 140, "oneDropping", "很健康|A Healthy One", remarks = "圆圆的，颜色也好。放久了会招苍蝇。", enAudio = "dropping-1", engremarks = "Round, and a good colour. Clean it up before the flies come." },
  { 141, "twoDroppings", "两坨|Two of Them", remarks = "胃口真好。扫帚在想你。", enAudio = "dropping-2", engremarks = "What an appetite. The broom is thinking of you." },
  { 142, "threeDroppings", "三座小山|Three Small Hills", remarks = "再不打扫，元宵会生病的。", enAudio = "dropping-3", engremarks = "Clean up soon, or Yuanxiao will fall ill." },
  { 143, "sickDropping", "肚子不舒服|A Bad Tummy", remarks = "软软的，元宵肚子疼。吃药就好。", enAudio = "dropping-4", engremarks = "It's soft. Yuanxiao's tummy hurts. Medicine will help.",
    drugID = Things.id "medicine" },
  { 134, "hudIconsAfterLevel", 1002 }, -- up to this level id the icons at the right of a battle slide away
  { 135, "beatTolerance", "0.2,0.2" }, -- seconds; one key, two drums
  { 159, "chatCardCoins", 3 }, -- for a line shown in Chinese or skipped; a whole talk earns more
  { 173, "drawsPerDay", 100 },
}

local named = {
  -- Battle
  { "ROLE_PARRY_MAX", 0.75 },
  { "ROLE_PARRYPOWER_MAX", 1 },
  { "ROLE_CRI_MAX", 0.75 },
  { "ROLE_DODGE_MAX", 0.75 },
  { "ROLE_CREC_MAX", 0.75 },
  { "ROLE_CONTIME_MAX", 1.5 },
  { "ROLE_CONREC_MAX", 0.75 },
  { "ROLE_PHY_RESMAX", 0.75 },
  { "ROLE_FIRE_RESMAX", 0.75 },
  { "ROLE_ICE_RESMAX", 0.75 },
  { "ROLE_LIGHT_RESMAX", 0.75 },
  { "ROLE_DARK_RESMAX", 0.75 },
  { "ROLE_DEFADD_MAX", 0.75 },
  { "ROLE_DAMAGEADD_MIN", -1 },
  { "pveDefensiveBackBlood", 10 }, -- percent of life that defending gives back
  { "chiefSeconds", 32 }, -- a boss lasts at least this long, however strong the army is
  { "DefaultAttackSkillInfo", "1|100104,2|100204,3|100304,4|100404" }, -- race, its card
  { "firstBattleQueue", "2001,1,1;0,3,1;3011,2,1" }, -- unit, place, level; 0 is the drummer
  { "comboLevelId", "1001,2002,1001,1002,1007,1003,2006,1004" },
  { "SkipOffTheCard", 0 },
  { "AutomaticoperatingFactor", "1|1|1" },
  { "ClassicoperatingFactor", "1|1|1" },
  { "NORMALMONSTERFRAME", "frame-normal" },
  { "ELITEMONSTERFRAME", "frame-elite" },
  { "CAPTAINMONSTERFRAME", "frame-captain" },
  { "SKILLMONSTERFRAME", "frame-skill" },
  { "MONSTERBG", "ground" },
  { "MONSTERHEADNORMAL", 2 },
  { "MONSTERHEADCAPTAIN", 4 },
  { "MONSTERHEADELITE", 3 },
  { "MONSTERHEADBOSS", 5 },
  { "BarrageSpeed", 120 },

  -- Campaign
  { "level", table.concat(levels, ",") }, -- running number, level id
  { "MaxSweep", 10 },
  { "AFKMaxTime", 10 }, -- hours
  { "AFKSkipTime", 2 }, -- hours
  { "AFKSkipCost", "0,50,100" },
  { "peachSeconds", 360 }, -- one peach grows
  { "expeditionChallengeTimes", 5 },
  { "Expeditionlist", 1000 },

  -- Bag and equipment
  { "GoodsUseLimit", 99 },
  { "server_firstGoods", Things.goods("choose-box-3, gift-red, 3 lucky-bag, crate-weapon, red-envelope, helmet-1, clothes-2, "
    .. "5 book-exp, 6 bun, moon-stone, 8 silk, 4 bamboo") }, -- what a new role finds in its bag
  { "ignoreGetGood", 0 },
  { "equipSlotUnlockLevels", "1,2,3,5,8,11,14,17,20" },
  { "equipDurabilityMax", 100 },
  { "recoverEquipDurability", Things.goods "10 coin" },
  { "equipForgingProtectLevel", 1 },
  { "protectAddProbability", 1000 }, -- hundredths of a percent
  { "protectEquipRebuildCost", Things.goods "padlock" },
  { "protectEquipRebuildLimit", 2 },
  { "MaxDBConfigNum", 5 },
  { "soulWeaponBonus", 300 }, -- hundredths of a percent for each soul weapon

  -- Partners and soldiers
  { "partnerMaxLevel", Balance.lastLevel },
  { "partnerReturnCostItem", Things.goods "50 gem" },
  { "everydayPickCardNum", 100 },
  { "SoldierCostCorrectionParameter", 1 },
  { "growClickSpeed", "1|0.6,2|0.25" }, -- speed level, seconds between two taps on Yuanxiao
  -- A captain's bonus: base, level and gain per level, for quality 1 to 5 and for none.
  { "teamattackbuff", "1,1,0,2,1,0,3,1,0,4,1,0,5,1,0,0,1,0" },
  { "teamdefensebuff", "1,1,0,2,1,0,3,1,0,4,1,0,5,1,0,0,1,0" },
  { "teamskillbuff", "1,1,0,2,1,0,3,1,0,4,1,0,5,1,0,0,1,0" },

  -- City
  { "MaxSafeArea", 100 },
  { "giftCodes", codes }, -- CODE=goods;CODE=goods, each once for a role
  { "GuildNameCost", 100 },
  { "WindBellRingInterval", 20 },
  { "server_homeWelcome", Things.goods("3 bun, 2 fish, 2 carrot, 2 milk, medicine, 2 seed-sunflower, seed-bamboo, double-charm") },
  -- In the mailbox each day, with one of the finds.
  { "server_homeParcel", Things.goods("bun, fish, carrot, milk, seed-sunflower, book-music") },
  { "server_homeFinds", Things.goods("seed-daffodil, seed-camellia, seed-bamboo, seed-wood-ear, seed-snow-plum, honey, double-charm") },
  { "server_homeWord", Things.goods("200 coin") }, -- for each prop that the player colours in
  { "server_homeColoured", Things.goods("50 gem, 2 book-music") },
  { "server_homeGrowth", Things.goods("10 gem, book-music") },
  { "HeiMuVideo", 0 },
  { "guideIDs", "-1,9003,9002,9004,9021,-1,-1,9041,9008" },
  { "comparing", "comparing", remarks = "眼力|分得清哪个大、哪个小。你每升一级，元宵就多懂一点。看图答题也算。|Sense|Tells big from small. It grows with your level, and with picture questions." },
  { "wordingandphrasing", "sentence", remarks = "造句|把词排成一句话。每学一条咒语，就多会一点。答题也算。|Words|Puts words in order. It grows with each spell, and with questions." },
  { "comboGuideVideo", "beat|fever|two-drums" }, -- the films that explain drumming
  { "weatherGuideVideo", table.concat(lessons, "|") }, -- the lesson of each row of guide_videos
}

local rows = {}
for _, line in ipairs(numbered) do
  table.insert(rows, {
    id = line[1], name = line[2], parameter = line[3], remarks = line.remarks, engremarks = line.engremarks, enAudio = line.enAudio,
    drugID = line.drugID,
  })
end
for place, line in ipairs(named) do
  table.insert(rows, { id = 1000 + place, name = line[1], parameter = line[2], remarks = line.remarks })
end
return rows
