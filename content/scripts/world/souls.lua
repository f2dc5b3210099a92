-- What soul weapons gain with their stars, their stories, and what their two skills tell of themselves.
local Souls = { lastStar = 10 }

-- The five marks, with the gifts of world/gifts.lua that read like them; every second star opens one.
Souls.marks = {
  { "damageAdd", "damage" }, { "defAdd", "protection" }, { "HealEff", "healing" }, { "cri", "critical" }, { "Dodge", "dodge" },
}
Souls.markSize = 0.005

-- The stars at which the everyday skill (slot 1) and the best skill (slot 2) rise.
local rises = { { 3, 7 }, { 5, 9 } }
Souls.lastSkillLevel = 3

function Souls.skillLevel(slot, star) return 1 + (star >= rises[slot][1] and 1 or 0) + (star >= rises[slot][2] and 1 or 0) end

function Souls.skillId(weapon, slot, level) return weapon.id * 100 + 10 * (level - 1) + slot end

-- Screens show a text's first part when they have room and its second when they do not. Ours are short enough to be used for both.
function Souls.longAndShort(text) return { text[1] .. "|" .. text[1], text[2] .. "|" .. text[2] } end

Souls.lore = {
  ["moon-sword"] = { partners = "lisheng, heming", style = { "快手", "Quick Hands" },
    advice = { "越打越快，配出手勤的伙伴。", "It speeds you up. Bring partners who act often." },
    tells = { { "在月光里磨过，它自己的出战卡打得重 %s", "Whetted on moonlight, its own card hits %s harder" },
      { "快得像月光，主角 {seconds} 秒里出手快 %s", "Quick as moonlight, the drummer acts %s faster for {seconds} s" } },
    story = { "它在井里泡了三百年，一直以为自己是月亮。捞上来那天它问：那晚上谁上班？",
      "It lay in a well for three hundred years and thought it was the moon. Pulled out, it asked: so who works nights now?" } },
  ["dawn-sword"] = { partners = "baoxiao, huniu", style = { "重手", "Heavy Hands" },
    advice = { "一剑更比一剑重，配加攻击的伙伴。", "Each blow is harder. Bring partners who raise attack." },
    tells = { { "起得比谁都早，它自己的出战卡打得重 %s", "Up before everybody, its own card hits %s harder" },
      { "这下全醒了，主角 {seconds} 秒里打得重 %s", "Wide awake now, the drummer hits %s harder for {seconds} s" } },
    story = { "每天第一个醒，然后把剑鞘、剑架和整条街都叫醒。没人谢它，可也没人迟到。",
      "It wakes first, then wakes its sheath, its rack and the whole street. Nobody thanks it, and nobody is late." } },
  ["reed-spear"] = { partners = "ajia, manman", style = { "弯而不断", "Bend, Don't Break" },
    advice = { "站前排也不怕，配带盾的伙伴。", "Good in the front row. Bring partners with shields." },
    tells = { { "见了攻击先鞠一躬，主角多挡下 %s", "It bows to the blows, and the drummer blocks %s more of them" },
      { "像芦苇一样弯一弯，挡住的攻击再轻 %s", "It gives way like a reed: blocked blows lose %s more" } },
    story = { "风一来它就鞠躬，风走了它再站直。到今天，还没有一阵风赢过它。",
      "It bows when the wind comes and stands up when the wind goes. No wind has won yet." } },
  ["storm-spear"] = { partners = "baoxiao, heming", style = { "先下手", "Strike First" },
    advice = { "只有翎族打的是雷，配翎族的伙伴。", "Only Plume People strike with thunder. Bring them." },
    tells = { { "忘了回家的闪电来帮忙，雷打得重 %s", "A bolt that forgot the way home makes thunder hit %s harder" },
      { "说来就来，像一场暴雨：主角打得重 %s", "It comes down like a storm: the drummer hits %s harder" } },
    story = { "它说自己是一道闪电，只是下来以后忘了怎么回去。", "It says it is a bolt of lightning that came down and forgot the way back." } },
  ["crane-bow"] = { partners = "heming, lian", style = { "看准了", "Take Aim" },
    advice = { "多出暴击，再加点运气。", "More great hits. Put points into luck." },
    tells = { { "单腿也站得稳，主角多 %s 机会打出暴击", "Steady on one leg, the drummer lands %s more great hits" },
      { "站得稳，拉得满：主角攻击多 %s", "A steady hand draws further: the drummer has %s more attack" } },
    story = { "单腿站了一辈子，所以最懂什么叫稳。", "It has stood on one leg all its life, so it knows what steady means." } },
  ["comet-bow"] = { partners = "lian, axing", style = { "一下就够", "Once Is Enough" },
    advice = { "暴击更重，配加暴击的伙伴。", "Great hits land harder. Bring partners who cause them." },
    tells = { { "难得来一回，来了就亮：暴击再重 %s", "Rare, but what a sight: great hits land %s harder" },
      { "专往队长头上落：打队长重 %s", "It always lands on somebody important: captains are hit %s harder" } },
    story = { "七十六年才回一趟家，每次都说：我就坐一会儿。", "It comes home every seventy-six years and always says: I can't stay long." } },
  ["maple-fan"] = { partners = "ahu, mo", style = { "一扇就着", "Catches Fire" },
    advice = { "火烧得更旺，配阿狐。", "Fire burns hotter. Bring Ahu." },
    tells = { { "扇一扇，火就旺：火打得重 %s", "One wave, and the fire is up: it hits %s harder" },
      { "对手看红叶看呆了，主角多 %s 机会打出暴击", "Foes stare at the leaves, and the drummer lands %s more great hits" } },
    story = { "一害羞就红，一红就是整座山。", "It turns red when it is shy, and the whole mountain turns with it." } },
  ["tide-fan"] = { partners = "daodao, zhuyi", style = { "慢慢来", "Slow Water" },
    advice = { "治疗和护盾更厚，适合持久战。", "More healing and thicker shields, for long fights." },
    tells = { { "潮水带回来的总是多一点：每次治疗多补 %s", "The tide brings back a little extra: %s more from each healing" },
      { "护盾外面多一层水，厚 %s", "Shields get a coat of water, and hold %s more" } },
    story = { "扇一下涨潮，再扇一下退潮。天热的时候，渔夫们很头疼。", "One wave brings the tide in, the next takes it out. Fishers dread hot days." } },
  ["thunder-mallet"] = { partners = "bangbang, dafu", style = { "硬碰硬", "Knock for Knock" },
    advice = { "挡得住也打得疼，适合打首领。", "It blocks and it hurts. Good against bosses." },
    tells = { { "响得没人敢靠近，主角多挡 %s 的攻击", "Too loud to come near: the drummer blocks %s more blows" },
      { "每一下都带点电，等级越高越麻", "Every blow comes with a tingle, stronger with every level" } },
    story = { "雷公嫌它太吵，把它送了人。", "The Thunder God gave it away. It was too loud for him." } },
  ["spring-mallet"] = { partners = "zhazha, daodao", style = { "醒一醒", "Wake Up" },
    advice = { "出手快，恢复也快。", "You act sooner and mend sooner." },
    tells = { { "敲一下，手就醒了：主角出手快 %s", "One knock wakes sleepy hands: the drummer acts %s faster" },
      { "春天什么都长得快：每次治疗多补 %s", "Everything grows back in spring: %s more from each healing" } },
    story = { "一年只敲一下，种子们就都知道该起床了。", "It knocks once a year, and every seed knows it is time to get up." } },
}

return Souls
