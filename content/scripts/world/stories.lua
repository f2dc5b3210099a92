-- What happens on a level's stage once, beside the conversations at its start and end. The trees
-- content/templates/story/Story_<level>@01.xml start these scenes, one after another or when something holds; each told once to a player.
--
--   id    the level's id × 10 + 4 to 9
--   on    what sets it off, a StoryType with its numbers: "RizizPosition:1500", "MonsterDied:1" (a station), "Lianji:3", "Default" at once
--   does  a StoryAction
--   who   "player", "hero", "mercenary" or "all" of us, or all "foes"; what they act out "stays" until the next scene is over
--   wait  milliseconds: before a scene that waits for something, else how long it lasts at most; -1 lets the battle go on meanwhile
--   says  what the acting unit calls out
--   talk  the lines of a conversation, each behind its speaker, with a "face" as in tables/dialogues.lua
local Cast = require "world.cast"

local AT_ONCE = -1

local Stories = {}

-- The soldier who joins with the first win over a boss, and so has the last line of the farewell.
function Stories.joining(plan)
  local picture = plan.kind == "B" and plan.first:match "^soldier%-(%a+)$"
  for _, soldier in ipairs(Cast.soldiers) do
    if soldier.picture == picture then return soldier end
  end
end

Stories.lastWords = {
  bow = { "我数过了，火苗还差七朵。我跟你们去找。", "I've counted. Seven flames are still missing. I'm coming along." },
  blade = { "我没生气。是我的刀在生气。", "I'm not angry. My swords are." },
  medic = { "谁吞了灯？张嘴，喝药。", "Who swallowed a lamp? Open wide." },
  rider = { "马喂好了。它是竹子的，很省心。", "My horse is fed. It's bamboo. No trouble at all." },
  rocket = { "我来照路。眉毛借我用用。", "I'll light the way. May I borrow your eyebrows?" },
  horn = { "我喊了一声，等了一个冬天才有人答。", "I called once, and waited all winter for an answer." },
}

Stories.scenes = {
  { id = 10054, on = "DefaultValue", does = "QuietDialogue", talk = {
    { 1, "嗝。……那只袜子不是我的。", "Burp. …That sock isn't mine." },
    { "spear", "是我的。找了一年了。", "It's mine. I've been looking for it all year." } } },

  { id = 20024, on = "RizizPosition:1500", does = "CreateObject", makes = "Prop_Teahouse@01", at = "860,0,60,0" },
  { id = 20025, on = "DefaultValue", does = "Animation", who = "mercenary", act = "Jump", wait = AT_ONCE, says = { "茶馆。", "A teahouse." } },
  { id = 20026, on = "DefaultValue", does = "GiveBattleBack" },
  { id = 20027, on = "RizizPosition:2500", does = "CreateObject", makes = "Prop_Teahouse@01", at = "860,0,60,0" },
  { id = 20028, on = "DefaultValue", does = "Animation", who = "mercenary", act = "Jump", wait = AT_ONCE,
    says = { "又是茶馆。老板，你跟着我们？", "The teahouse again. Are you following us, sir?" } },

  { id = 20054, on = "DefaultValue", does = "DialogueThenGuide", talk = { { 1, "鼓石？那是我的脚凳。", "That drum stone? It's my footstool." } } },

  { id = 20064, on = "WeatherOnClick:9001", does = "QuietDialogue", wait = 2500,
    talk = { { "lian", "太阳也来抢板凳了。", "Now the sun wants a chair, too.", face = "joy" } } },

  { id = 20074, on = "MonsterDied:1", does = "QuietDialogue", wait = 600,
    talk = { { "spear", "熊猫问我路。我说，我也正要问它。", "A panda asked me the way. I was about to ask him." } } },

  { id = 30024, on = "MonsterAnimationStart:1,5", does = "DialogueThenGuide", wait = 400, talk = {
    { 1, "直拳！我只会直拳！", "Straight punch! It's the only one I know!" },
    { "lian", "挡一下。他还得横着走回家呢。", "Block it. He has to walk home sideways." } } },

  { id = 30064, on = "RoleHP:3,2,50", does = "OpenDialogueThenGuide", talk = {
    { 3, "左胡须说冲，右胡须说开饭。", "My left whisker says charge. The right one says lunch." },
    { "lian", "听右边的。", "Trust the right one.", face = "joy" } } },

  { id = 40014, on = "Lianji:3", does = "Animation", who = "all", act = "Attack", wait = AT_ONCE,
    says = { "别管它们笑。我们替你起个头。", "Let them laugh. We'll start you off." } },

  { id = 50054, on = "MyRoleDoAction:0", does = "QuietDialogue", wait = 1000,
    talk = { { 1, "别动！我刚画到脚！", "Hold still! I was just doing your feet!" } } },

  { id = 60034, on = "DefaultValue", does = "Guide" },

  { id = 70084, on = "DefaultValue", does = "QuietDialogue",
    talk = { { 1, "好吧，该我了……等等，哪只手？", "Nice. My turn… wait, which arm?" } } },

  { id = 80034, on = "DefaultValue", does = "QuietDialogue",
    talk = { { "lian", "就剩一根火柴了。够了，灯也只差一盏。", "One match left. That's enough. There's only one lamp to light." } } },

  { id = 80075, on = "DefaultValue", does = "Animation", who = "foes", act = "Listen", stays = true, wait = AT_ONCE },
  { id = 80074, on = "DefaultValue", does = "QuietDialogue",
    talk = { { "spear", "听，楼下卖面的也在敲碗。", "Listen. Downstairs the noodle man is drumming on his bowls." } } },
}

return Stories
