-- What a battle can award: id, points, name and explanation in both languages. The battle knows each feat by its id,
-- and awards none that has no line here. A feat of the line-up says which units belong to its "troupe".
local Cast = require "world.cast"
local Text = require "text"

local feats = {
  { 1, 10, "先下手", "First Blow", "抢在对手之前打中。", "Hit a foe before any foe hits you." },
  { 2, 15, "一气呵成", "In One Breath", "连击时请三位对手谢幕。", "Send three foes off during a combo." },
  { 3, 15, "大收场", "Grand Finish", "用必杀请对手谢幕。", "Send a foe off with your Ultimate." },
  { 5, 5, "从头再来", "From the Top", "连击断了五次，还在敲。", "Lose the combo five times and drum on." },
  { 6, 5, "安静的观众", "Quiet Audience", "整整一分钟没敲鼓。", "Leave the drum alone for a whole minute." },
  { 7, 15, "天亮了", "Daybreak", "让太阳赶走对手身上的夜色。", "Let the sun lift the dark from a foe." },
  { 9, 10, "记得带伞", "Bring an Umbrella", "用必杀唤来雨。", "Call the rain with your Ultimate." },
  { 10, 10, "出太阳了", "Here Comes the Sun", "用必杀唤来太阳。", "Call the sun with your Ultimate." },
  { 11, 10, "下雪啦", "Snow Day", "用必杀唤来雪。", "Call the snow with your Ultimate." },
  { 12, 10, "天也敲鼓", "The Sky Drums Too", "用必杀唤来雷。", "Call the thunder with your Ultimate." },
  { 13, 10, "趁热打铁", "While It's Hot", "连击时打中两下。", "Land two hits during a combo." },
  { 14, 5, "皮实", "Tough Leather", "全队挨了五下还站着。", "Take five hits and stay on your feet." },
  { 15, 10, "独角戏", "One-Puppet Show", "只剩一个人，也演完了。", "Win with only one of you standing." },
  { 17, 15, "一家人", "All in the Family", "五个人的队伍，士兵全是同一种。", "Fill all five places, with soldiers of one kind only." },
  { 18, 10, "武戏班", "Up Close", "带上至少两位队友，全是近身打的。", "Bring two or more friends who all fight up close.",
    troupe = function(unit) return unit.blow:find "^strike" end },
  { 19, 10, "隔空戏", "From Afar", "带上至少两位队友，全是从远处打的。", "Bring two or more friends who all shoot.",
    troupe = function(unit) return unit.blow:find "^shot" end },
  { 20, 10, "全是角儿", "All Stars", "带上至少两位伙伴，不带士兵。", "Bring two or more partners and no soldiers.",
    troupe = function(unit) return unit.kind == "partner" end },
  { 21, 15, "借力打力", "Right Back at You", "防御之后两秒内，防守的队友请对手谢幕。", "A defender sends a foe off just after you defend." },
  { 22, 10, "一堵墙", "A Wall", "防守的队友扛住三十下。", "Your defenders take thirty hits." },
  { 23, 5, "盾在前", "Shield First", "换位后，防守的队友站在最前。", "Jump to put a defender in front." },
  { 24, 20, "忙不过来", "Busy Blades", "进攻的队友请十五位对手谢幕。", "Your attackers send fifteen foes off." },
  { 25, 15, "专敲硬壳", "Shell Cracker", "破防的队友请五位对手谢幕。", "Your breakers send five foes off." },
  { 26, 5, "枪在前", "Spear First", "换位后，进攻的队友站在最前。", "Jump to put an attacker in front." },
  { 27, 20, "拆台", "Bring the House Down", "破防的队友请十五位对手谢幕。", "Your breakers send fifteen foes off." },
  { 28, 10, "轮到你了", "Your Turn", "三次换位，都让破防的队友站在最前。", "Jump a breaker to the front three times." },
  { 29, 5, "找到缝了", "Found the Gap", "破防的队友请一位对手谢幕。", "A breaker sends a foe off." },
  { 30, 10, "身轻", "Light Feet", "闪避三次。", "Dodge three times." },
  { 31, 15, "如燕", "Like a Swallow", "闪避六次。", "Dodge six times." },
  { 32, 10, "放风筝", "Kite on a String", "请一位慢下来的对手谢幕。", "Send off a foe who is slowed." },
  { 33, 10, "吃坏肚子", "Tummy Ache", "请一位中毒的对手谢幕。", "Send off a foe who is poisoned." },
  { 34, 10, "火烧眉毛", "Hot Exit", "请一位着火的对手谢幕。", "Send off a foe who is burning." },
  { 35, 10, "冰灯", "Ice Lantern", "请一位冻住的对手谢幕。", "Send off a foe who is frozen." },
  { 36, 10, "满眼星星", "Seeing Stars", "请一位晕乎乎的对手谢幕。", "Send off a foe who is dizzy." },
  { 37, 5, "凉快", "Nice and Cool", "台上有人冻住了。", "Somebody on the stage is frozen." },
  { 38, 5, "别乱吃", "Don't Eat That", "台上有人中毒了。", "Somebody on the stage is poisoned." },
  { 39, 5, "能者在前", "Best in Front", "换位后，攻击最高的站在最前。", "Jump to put your strongest in front." },
  { 40, 20, "满地铜钱", "Coins Everywhere", "一场捡到三千铜钱。", "Pick up 3,000 coins in one fight." },
  { 41, 10, "真香", "Seconds, Please", "两次捡到必杀的能量。", "Pick up energy twice." },
  -- Life as it is at the end: units that were hurt or fell, but are well again, count too.
  { 42, 30, "队友精神百倍", "Friends in Top Form", "收场时队友的生命全满。", "Win with all your friends at full life." },
  { 43, 20, "队友精神饱满", "Friends in Fine Form", "收场时队友的生命都不低于 95%。", "Win with all your friends at 95% life or more." },
  { 44, 10, "队友还精神", "Friends Still Fresh", "收场时队友的生命都不低于 85%。", "Win with all your friends at 85% life or more." },
  { 45, 30, "茶还烫着", "The Tea Is Boiling", "不到两成时间就赢了。", "Win in less than 20% of the time." },
  { 46, 20, "茶还热着", "The Tea Is Hot", "不到三成时间就赢了。", "Win in less than 30% of the time." },
  { 47, 10, "茶还温着", "The Tea Is Warm", "不到四成时间就赢了。", "Win in less than 40% of the time." },
  -- Feats of the things on a stage.
  { 4, 10, "叫太阳起床", "Wake-Up Call", "叫醒太阳，请它帮个忙。", "Wake the sun and let it help." },
  { 8, 10, "都别动", "Nobody Move", "敲响鼓石，让对手全晕。", "Ring the Drum Stone and make every foe dizzy." },
  { 16, 10, "两清", "We're Even", "还清灯笼讨的账。", "Settle the lantern's bill." },
  { 48, 10, "三题全对", "Full Marks", "答对考卷的三道题。", "Answer all three questions of the exam." },
  { 49, 10, "灯还亮着", "The Light Stays On", "让谢幕灯一直亮下去。", "Let the Curtain-Call Lamp stay lit." },
  { 50, 10, "自己人", "One of Us", "对手半路过来帮忙。", "A foe comes over to your side." },
  { 51, 15, "捉贼", "Stop, Thief!", "逼小偷把铜钱吐出来。", "Make a thief drop what he took." },
  { 52, 10, "这也太简单", "Too Easy", "猜中晾衣绳的谜。", "Solve the riddle of the washing line." },
  { 53, 5, "见习捕蛾人", "Moth-Catcher's Apprentice", "让第一只夜蛾放下偷来的灯火。", "Make the first moth drop the light that it took." },
  { 55, 10, "捕蛾能手", "Able Moth-Catcher", "第二只也得放下。", "Make the second moth drop it, too." },
  { 57, 15, "捕蛾高手", "Master Moth-Catcher", "第三只也不例外。", "The third moth has to drop it as well." },
  { 59, 20, "捕蛾大师", "Grand Moth-Catcher", "第四只也放下了。灯火谢谢你。", "Even the fourth moth drops it. The light says thank you." },
  { 54, 15, "晚安", "Good Night", "让首领安安静静地睡着。", "Let a boss fall asleep in peace." },
  { 56, 15, "春天来了", "Spring Is Here", "脱掉冬天的最后一件大衣。", "See winter out of its last coat." },
  { 58, 10, "再抱一下", "One More Hug", "连着抱布虎大王两下。", "Hug the Patchwork Tiger twice in a row." },
  { 60, 10, "没翅膀也飞", "Look, No Wings", "敲响山羊锣，让对手全飞起来。", "Ring the Ram's Gong and send every foe flying." },
}

local function icons(belongs)
  local ids = {}
  for _, unit in ipairs(Cast.all) do
    if belongs(unit) then ids[#ids + 1] = unit.id end
  end
  return table.concat(ids, ",")
end

local rows = {}
for line, feat in ipairs(feats) do
  local id = feat[1]
  rows[line] = {
    id = id, integral = feat[2], name = feat[3], tips = feat[5], icons = feat.troupe and icons(feat.troupe),
    nameID = Text.id("feats.name", id), tipsID = Text.id("feats.tips", id),
    say = { name = { feat[3], feat[4] }, tips = { feat[5], feat[6] } },
  }
end
return rows
