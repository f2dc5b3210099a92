-- What robots say, as "中文|English". Only the server reads this table; each player sees the half in their own language.
-- A line with words answers players who use one of them; the first group that fits is taken. {0} and {1} are names.
local groups = {
  { "world", lines = {
    "谁捡到一颗螺丝？是我的膝盖。|Has anybody found a screw? It was my knee.",
    "刚才那拍是我敲的。对，早的那下。|That beat was me. Yes, the early one.",
    "下雨了，我先锈为敬。|It's raining. I'll start rusting.",
    "我数到四，就忘了从几开始。|I count to four, then forget where I began.",
    "老箱爷又在讲他的猫。|Grandpa Trunk is on about his cat again.",
    "有人要包子吗？我咬不动。|Bun, anybody? I can't chew.",
    "谁教教我闪避？我还站在原地。|Could somebody teach me to dodge? I'm still standing here.",
    "今天上了两回弦，又像三岁了。|Wound up twice today. I feel three again.",
    "油又贵了，我改喝茶。|Oil is dear again. I'm on tea now.",
    "我的影子比我先到。它没等我。|My shadow got here first. It didn't wait.",
    "谁把鼓楼的钟调快了？我整个人都快了。|Who put the tower clock forward? All of me is early now.",
    "我练了一天鞠躬，现在直不起来。|I practised bowing all day. Now I can't get up.",
    "桥上风大，我的发条自己转了两圈。|Windy on the bridge. My spring did two turns by itself.",
  } },
  { "evening", lines = {
    "晚安，鼓城。我站着睡。|Good night, Drum City. I sleep standing up.",
    "我数了今晚的灯，少一盏：我肚子里那盏。|I counted tonight's lamps. One is missing: the one inside me.",
  } },
  { "won", lines = {
    "{0}赢了“{1}”！我听见鼓了。|{0} has won \"{1}\"! I heard the drums.",
    "“{1}”输给{0}了？鼓早就说了。|\"{1}\" went to {0}? The drums said so.",
    "{0}过了“{1}”，我的弹簧都跟着跳。|{0} is through \"{1}\". Even my spring jumped.",
  } },
  { "met", lines = {
    "{0}请来了{1}，再添把椅子。|{0} has met {1}. One more chair, please.",
    "{1}进了{0}的队。茶杯不够了。|{1} has joined {0}. We need more cups.",
    "听说{1}去了{0}那儿。走路都带拍子。|{1} has gone over to {0}, I hear. In step, too.",
    "{0}和{1}同台？我要坐前排。|{0} and {1} on one stage? I want a front seat.",
  } },

  -- Answers.
  { "answer", words = "晚安|good night|night", lines = { "晚安。你也松松弦。|Good night. Let your own spring down, too." } },
  { "answer", words = "你好|您好|嗨|哈喽|hello|hi|hey", lines = {
    "你好！等我把头转过来。|Hello! Wait till my head comes round.",
    "你好你好！后一个是替我的影子说的。|Hello, hello! The second one is from my shadow.",
  } },
  { "answer", words = "谢|thank|thanks|thx", lines = { "不谢，我记在弹簧上了。|Not at all. I've noted it on a spring." } },
  { "answer", words = "赢|won|win|victory", lines = { "真好！我替你转一圈。|Lovely! I'll do a turn for you." } },
  { "answer", words = "输|lost|lose|defeat", lines = { "坐，喝口油。我是说茶。|Sit down. Have some oil. I mean tea." } },
  { "answer", words = "怎么|怎样|帮|how|help", lines = { "先防御，再想。我总是先想，就倒了。|Defend, then think. I think first, and fall over." } },
  { "answer", words = "机器人|真人|robot|human|real", lines = { "发条的，货真价实。你听：咔嗒。|Clockwork, the real thing. Listen: click." } },
  { "answer", words = "?|？|吗", lines = { "好问题。齿轮在转。|Good question. My cogs are turning." } },
  { "else", lines = { "嗯。嗯。咔嗒。|Mm. Mm. Click.", "说慢点，我的耳朵是铜的。|A little slower. My ears are brass." } },
  { "lost", lines = { "我是发条做的，听不太懂，可我爱听。|I'm clockwork. I don't follow much, but I like listening." } },
  { "gift", lines = { "桃子收到了！我咬不动，可闻着真香。谢谢！|The peaches came! I can't bite, but they smell lovely. Thank you!" } },

  -- In the guild's own chat.
  { "newcomer", lines = { "来新人了！谁去把椅子拧紧？|Somebody new! Tighten a chair." } },
  { "donation", lines = { "{0}又捐了，钱箱笑出了声。|{0} has given again. The chest is giggling." } },
  { "war", lines = { "赢了！别抱我，会散。|We won! Don't hug me, I'll come apart." } },

  -- Before and after a duel.
  { "duel", lines = { "弦上好了，你先。|All wound up. After you." } },
  { "duelWon", lines = { "我赢了？再说一遍？|I won? Say that again?" } },
  { "duelLost", lines = { "好看！我倒下的时候看见的。|Beautiful! I saw it on my way down." } },
}

local rows = {}
for _, group in ipairs(groups) do
  for _, line in ipairs(group.lines) do
    rows[#rows + 1] = { id = #rows + 1, occasion = group[1], words = group.words, line = line }
  end
end
return rows
