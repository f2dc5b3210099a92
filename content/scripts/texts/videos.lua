return {
  [740000] = {
    "踩准拍子|连击与热场|三盏灯亮了，就敲天气|踩准拍子|连击与热场|三盏灯亮了，就敲天气|踩准拍子|说晚安",
    "On the Beat|Combo and Fever|Three Lamps? Weather!|On the Beat|Combo and Fever|Three Lamps? Weather!|On the Beat|Saying Good Night",
  },
  -- What each of these films teaches.
  [740028] = {
    ("光环缩到最小时，敲一个口令。|连着敲好三个口令，就是热场。|放了必杀，天气就来。三个口令点亮它脚下三盏灯，再敲天气（R）。|"):rep(2)
      .. "光环缩到最小时，敲一个口令。|她请你歇一轮，就一下也别敲：那就是晚安。",
    ("Give a command when the ring is at its smallest.|Three good commands in a row start the fever."
      .. "|Your Ultimate brings weather. Three commands light its lamps: then press Weather (R).|"):rep(2)
      .. "Give a command when the ring is at its smallest.|When she asks you to rest, don't tap for a whole bar. That says good night.",
  },
  [740002] = { "：", ": " },
  [740003] = { "这部影戏已经撤下了。", "That film has been taken down." },
  [740004] = { "影戏没取来，待会儿再试。", "The film didn't arrive. Try again in a while." },
  [740005] = { "影戏取来了。", "The film is here." },
  [740006] = { "先选一部影戏吧。", "Choose a film first." },
  [740007] = { "影戏没送到，再试一次吧。", "The film didn't get there. Try once more." },
  [740008] = { "打不开选文件的窗口。先复制影戏的路径，再点一次。", "The window for choosing files won't open. Copy the film's path, then press again." },
  [740009] = {
    "他一坐下，箱盖自己合上了。还好，猫先跳了出来。|转了三圈，才找到台在哪边。|他把票吃了，说挺香。|先抱邻座，再抱椅子。|还没坐下，先在扶手上签了名。|他一坐下，整排都歪了。"
      .. "|七只手一起鼓掌，还有一只慢了。|最后一位踮着脚进来。嘘。",
    "He sat down, and the lid fell shut. The cat was out just in time.|Three turns to find the stage.|He ate his ticket. Tasty, he says."
      .. "|A hug for the neighbour, and one for the seat.|He signed the armrest before he sat down."
      .. "|He sits down, and the whole row leans.|Seven hands clap together. One is late.|The last guest tiptoes in. Hush.",
  },
  [740010] = { "看|取来|加影戏|在审|链接", "Watch|Fetch|Add film|In review|Link" },
  [740011] = { "在路上|在取|在做", "Sending|Fetching|Making" },
  [740012] = { "这里最多放两部，先撤下一部吧。", "Two films at most. Take one down first." },
  [740013] = { "要撤下这部影戏吗？", "Take this film down?" },
  [740014] = { "上一部还在路上。", "The last one is still on its way." },
  [740015] = { "影戏出发了。", "Your film is on its way." },
  [740016] = { "影戏要在 500 KB 到 80 MB 之间。", "A film can be from 500 KB to 80 MB." },
  [740017] = { "现在用的是手机流量，影戏挺大的。继续吗？", "You are on mobile data, and films are large. Go on?" },
  [740018] = { "踩准拍子|连击与热场|两面鼓", "On the Beat|Combo and Fever|Two Drums" },
  [740019] = { "看戏投 {0} 枚铜钱，往后随便看。投吗？", "It costs {0} coins, but only the first time. Watch?" },
  [740020] = { "影戏有 {0}，先取来再看。取吗？", "The film is {0} and must be fetched first. Fetch it?" },
  [740024] = { "要打开这个网址吗？\n{0}", "Open this address?\n{0}" },
  [740025] = { "影戏有 {0}，看戏投 {1} 枚铜钱，往后随便看。取来看吗？", "The film is {0} and costs {1} coins, but only the first time. Fetch it?" },
  [740026] = { "你的影戏把架子放满了，先撤下一部吧。", "Your films fill their shelf. Take one down first." },
  [740027] = { "没有选文件。", "No file was chosen." },
  [740022] = { "正在把视频做成影戏……", "Your video is being made into a film…" },
  [740023] = {
    "影戏做好了。|影戏做好了，只留了前十分钟。|这个文件做不成影戏。|没有 ffmpeg 这个程序，只能选 .film 影戏。",
    "Your film is ready.|Your film is ready. It has the first ten minutes.|That file can't be made into a film.|Without the program ffmpeg only .film files can be shared.",
  },
  [740021] = { "在审|大家能看|没通过", "In review|Everybody can see it|Not accepted" },
}
