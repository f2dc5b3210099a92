-- What there is to learn in lands 9 to 14; the form is explained in study/lands.lua.
-- Their stories use words of the first eight lands again.
return {
  { name = { "芒果河", "Mango River" }, level = "B1", exam = { "水上集市", "Floating Market" },
    stories = {
      { site = { "小船", "Boat" },
        english = [[The *market* on the *river* is full of boats. Mr Chai only wanted to *buy* one mango, but the seller's boat drifted away
          with his change. He followed it all day, and came home *late*, with three coins and two new friends.]],
        chinese = [[*河=river*上的*集市=market*挤满了船。柴先生只想*买=buy*一个芒果，卖家的船却带着零钱漂走了。
          他追了一整天，*很晚=late*才到家，带着三枚硬币和两个新朋友。]],
        { "What did Mr Chai follow?", "the seller's boat", "a fish", "his two new friends", "a mango" },
        { "What did he bring home?", "coins and friends", "a boat", "a basket full of mangoes", "nothing" } },
      { site = { "金塔", "Golden Tower" },
        english = [[An *elephant* left his four shoes at the door of the tower, as all *polite* visitors do. When he came back, a cat was
          *asleep* in one of them. He did not like to wake her, so he sat down to *wait*. On Thursday she had kittens.]],
        chinese = [[一头*大象=elephant*像每位*有礼貌的=polite*客人一样，把四只鞋留在塔门口。他出来时，一只猫在鞋里*睡着了=asleep*。
          他不好意思叫醒她，就坐下来*等=wait*。到了星期四，她生了一窝小猫。]],
        { "Where was the cat?", "in a shoe", "in the tower", "on a boat", "in a tree" },
        { "Why did the elephant stay?", "He did not want to wake her.", "His shoes were wet.", "He had to look after the tower.",
          "He had lost his way." } },
      { site = { "芒果树", "Mango Tree" },
        english = [[My *neighbour* has a mango tree, and I have a *ladder*. He is too proud to *borrow* it, and I am too proud to ask for a mango.
          So every summer we sit *under* the tree together and hope for wind.]],
        chinese = [[我的*邻居=neighbour*有棵芒果树，我有把*梯子=ladder*。他太要面子，不肯*借=borrow*；我也太要面子，不肯开口要芒果。
          于是每年夏天，我们一起坐在树*下面=under*，盼着刮风。]],
        { "What does the neighbour have?", "a mango tree", "a ladder", "a boat", "a goat" },
        { "What do the two neighbours need?", "a strong wind", "a lot of rain", "a basket", "a cold winter" } },
    },
    grammar = { title = { "多少", "How Much, How Many" },
      rule = { "能一个一个数的用 many，不能数的用 much。问价钱也用 how much。",
        "What you can count takes <u>many<u/>, and what you can't takes <u>much<u/>. Ask for a price with <u>how much<u/>." },
      examples = { "How many boats are there?|有多少条船？", "How much bread is left?|还剩多少面包？", "How much is this mango?|这个芒果多少钱？" },
      { "How … mangoes are in the basket?", "many", "much", "long", "often" },
      { "There isn't … bread left.", "much", "many", "few", "a few" },
      { "How … does this cup cost?", "much", "many", "long", "far" } },
    pictures = { "tea", "fish", "basket", "umbrella" } },

  { name = { "柿子坡", "Persimmon Hill" }, level = "B1", exam = { "牌楼", "Gate" },
    stories = {
      { site = { "酱缸", "Jars" },
        english = [[Grandma keeps forty jars *behind* the house. Thirty-nine hold cabbage. One holds a *letter* that Grandpa wrote when they were young.
          She has *forgotten=forget* which one. That is why we eat cabbage even for *breakfast*.]],
        chinese = [[奶奶在屋子*后面=behind*放了四十口缸。三十九口腌着白菜，一口藏着爷爷年轻时写的*信=letter*。
          她*忘=forget*了是哪一口，所以我们连*早饭=breakfast*也吃白菜。]],
        { "How many jars hold cabbage?", "thirty-nine", "forty", "one", "thirteen" },
        { "Why do they eat so much cabbage?", "to find the letter", "It is cheap.", "Grandpa likes it.", "The jars are broken." } },
      { site = { "大鼓", "Drums" },
        english = [[Our *village* had a drummer who practised at six every *morning*. People went to *complain* about the *noise*, so he stopped.
          The next day the whole village missed the bus.]],
        chinese = [[我们*村子=village*有个鼓手，每天*早上=morning*六点练鼓。大家去*抱怨=complain**噪声=noise*太大，他就不敲了。
          第二天，全村人都没赶上公共汽车。]],
        { "What happened at six every morning?", "A drummer practised.", "The bus left.", "People complained.", "The village slept." },
        { "Why did everybody miss the bus?", "Nothing woke them.", "The bus was full.", "It was snowing.", "The drum was lost." } },
      { site = { "柿子树", "Persimmon" },
        english = [[We always leave the last persimmon for the magpie. This year she brought a *friend*. He knocked on the *window*, looked at our
          full *basket* and then at the *empty* tree. We gave the basket back.]],
        chinese = [[我们总把最后一个柿子留给喜鹊。今年她带来一位*朋友=friend*。他敲敲*窗户=window*，看看我们满满的*篮子=basket*，
          又看看*空=empty*了的树。我们把篮子还了回去。]],
        { "Who gets the last persimmon?", "the magpie", "Grandma", "the village", "nobody" },
        { "What did the family do in the end?", "They gave up the fruit.", "They closed the window.", "They cut down the tree.", "They moved away." } },
    },
    grammar = { title = { "正在做", "Right Now" },
      rule = { "正在发生的事，用 am、is 或 are，后面的动词加 ing。", "What is happening right now takes <u>am<u/>, <u>is<u/> or <u>are<u/>, and the verb ends in <u>ing<u/>." },
      examples = { "The drummer is practising.|鼓手正在练习。", "We are picking fruit.|我们正在摘果子。", "Is she sleeping?|她在睡觉吗？" },
      { "Listen! Somebody … the drum.", "is playing", "plays", "play", "played" },
      { "We … cabbage at the moment.", "are eating", "eat", "ate", "eats" },
      { "What … you doing?", "are", "do", "is", "did" } },
    pictures = { "basket", "carrot", "bell", "tea" } },

  { name = { "莲塔", "Lotus Towers" }, level = "B1", exam = { "石桥", "Bridge" },
    stories = {
      { site = { "莲池", "Lotus" },
        english = [[Every *night* the lotus closes. A frog wanted to know who turns out the *light* inside, so he stayed in the *flower* until dawn.
          "Well?" asked the others. "I can't say," he told them. "I was *asleep*."]],
        chinese = [[每到*夜里=night*，莲花就合上。一只青蛙想知道里面是谁关的*灯=light*，就在*花=flower*里待到天亮。
          大家问：“怎么样？”他说：“不知道，我*睡着了=asleep*。”]],
        { "Where did the frog stay?", "in a flower", "beside a lamp", "in a tower", "on a bridge" },
        { "What did he find out?", "nothing", "who turns out the light", "when the sun rises", "how to close a flower" } },
      { site = { "石塔", "Towers" },
        english = [[A stone *giant* has stood here for a thousand years. Children shout jokes into his *ear*, and he never laughs. Last week a girl asked
          him a *question*. "Are you tired?" It was *quiet* for a while. Then, very slowly, he shut one eye.]],
        chinese = [[一个石头*巨人=giant*在这儿站了一千年。孩子们对着他的*耳朵=ear*喊笑话，他从来不笑。上星期，一个女孩问了他一个
          *问题=question*：“你累吗？”四周*安静=quiet*了一会儿，他慢慢闭上了一只眼睛。]],
        { "What did the girl do?", "She asked a question.", "She told a joke.", "She sang a song.", "She climbed the tower." },
        { "How did the giant reply?", "He shut one eye.", "He laughed.", "He walked away.", "He said yes." } },
      { site = { "藤门", "Old Gate" },
        english = [[A professor *discovered=discover* a stone door in the jungle. It was too *heavy* for her, so she took a *photo* and went for help.
          Twenty people pushed it all day. Then a monkey came by and pulled it *instead*.]],
        chinese = [[一位教授在丛林里*发现=discover*了一扇石门。门太*重=heavy*，她拍了张*照片=photo*就去叫人。
          二十个人推了一整天。后来来了只猴子，它不推，*改为=instead*拉。]],
        { "What did the twenty people do?", "They pushed.", "They pulled.", "They slept.", "They took photos." },
        { "How did the door open?", "A monkey pulled it.", "Somebody found a key.", "It broke.", "Somebody knocked." } },
    },
    grammar = { title = { "最大的", "The Biggest" },
      rule = { "三样以上比出第一，短的形容词加 est，长的前面用 most，都要带 the。good 变成 best。",
        "To name the first of three or more, use <u>the<u/> and <u>est<u/>. Long words take <u>most<u/> instead. Good becomes best." },
      examples = { "This is the oldest tower.|这是最古老的塔。", "It is the most beautiful flower here.|这是这儿最美的花。", "She has the best idea.|她的主意最好。" },
      { "Of the three doors, this one is the …", "heaviest", "heavier", "heavy", "most heavy" },
      { "It was the … festival of the year.", "biggest", "bigger", "big", "more big" },
      { "Who gives the … advice of all?", "best", "better", "good", "goodest" } },
    pictures = { "rope", "candle", "umbrella", "compass" } },

  { name = { "叮当港", "Tram Bay" }, level = "B1", exam = { "红帆船", "Red Sails" },
    stories = {
      { site = { "电车", "Tram" },
        english = [[The old tram *runs=run* so slowly that passengers *buy* noodles at one stop and give back the *empty* bowl at the next.
          The city wanted a faster tram, but everybody asked the mayor to *cancel* it. Nobody can eat that fast.]],
        chinese = [[老电车*跑=run*得真慢，乘客在这一站*买=buy*碗面，到下一站就能还*空=empty*碗。
          城里想换一辆快的，大家都请市长*取消=cancel*，谁也吃不了那么快。]],
        { "Where do passengers return the bowl?", "at the next stop", "at the harbour", "at the mayor's house", "in the kitchen" },
        { "Why do they like the slow tram?", "They have time to eat.", "It is cheap.", "It is new.", "It has beds for everybody." } },
      { site = { "面馆", "Noodles" },
        english = [[I ordered soup, and the *waiter* brought it with a *spoon*. I asked for the bill, and he brought a *hat*. "I didn't order that,"
          I said. "No," he answered, "but have you seen the *storm* outside?"]],
        chinese = [[我点了汤，*服务员=waiter*端来了，还配了把*勺子=spoon*。我要结账，他却拿来一顶*帽子=hat*。
          我说：“我没点这个。”他说：“是没点，可您看见外面的*暴风雨=storm*了吗？”]],
        { "What did the waiter bring last?", "a hat", "a spoon", "some soup", "the bill" },
        { "What is the waiter like?", "kind", "rude", "lazy", "angry" } },
      { site = { "灯笼街", "Lantern Street" },
        english = [[In thick *fog* the *captain* followed a row of red lamps and tied up his *ship*. When the sky cleared, he was in the middle of
          Lantern Street, with a parking ticket. He still says the *view* was worth it.]],
        chinese = [[大*雾=fog*里，*船长=captain*跟着一排红灯笼走，把*船=ship*拴好。天晴了，他发现自己停在灯笼街正中间，
          还贴着一张罚单。他至今说，那儿的*风景=view*值这个价。]],
        { "What did the captain follow?", "red lamps", "another ship", "a whale", "the stars" },
        { "Where did he stop?", "in a street", "at the pier", "on an island", "under a bridge" } },
    },
    grammar = { title = { "那时正在做", "Just Then" },
      rule = { "过去某一刻正在做的事，用 was 或 were，后面的动词加 ing。这时发生的另一件事，用过去式。",
        "What was going on at a moment in the past takes <u>was<u/> or <u>were<u/>, and the verb ends in <u>ing<u/>. "
          .. "What happened in the middle of it takes the past." },
      examples = { "I was eating noodles when the tram stopped.|电车停下时，我正在吃面。", "We were waiting when the fog came.|起雾的时候，我们正等着呢。",
        "What were you doing at eight?|八点的时候你在做什么？" },
      { "He … noodles when the tram stopped.", "was eating", "were eating", "is eating", "eats" },
      { "We … the street when the lamps went on.", "were crossing", "was crossing", "are crossing", "have been crossing" },
      { "I was counting my money when the waiter …", "came", "comes", "coming", "was come" } },
    pictures = { "noodles", "umbrella", "candle", "needle" } },

  { name = { "滑翔滩", "Glider Sands" }, level = "B1", exam = { "风筝", "Kites" },
    stories = {
      { site = { "滑翔机", "Glider" },
        english = [[Two brothers built a glider and waited for the *wind*. They knew the *risk*, but not where they would land.
          *Although* they flew for only twelve seconds, it took them a week to *repair* the hen house.]],
        chinese = [[两兄弟造了架滑翔机，等着*风=wind*来。他们知道有*风险=risk*，就是不知道会落在哪儿。
          *虽然=although*只飞了十二秒，他们却花了一个星期*修理=repair*鸡窝。]],
        { "How long did they fly?", "twelve seconds", "a week", "two hours", "twelve days" },
        { "Where did they land?", "on the hen house", "on the beach", "in the middle of the sea", "on a road" } },
      { site = { "灯塔", "Lighthouse" },
        english = [[Every evening the lighthouse keeper reads a *page* of a story on the radio, and the ships slow down to *listen*.
          Last winter the end of the book was *lost*. Forty ships stayed in the bay until he could *decide* what happened.]],
        chinese = [[灯塔看守每晚在电台里念*一页=page*故事，船都慢下来*听=listen*。去年冬天，书的结尾*丢了=lost*。
          四十条船停在海湾里，等他*决定=decide*后来怎么样。]],
        { "What does the keeper do every evening?", "He reads to the ships.", "He writes letters.", "He repairs the radio.", "He counts the ships." },
        { "Why did the ships stay?", "They wanted to hear the end.", "The fog was too thick for them.", "The light was broken.",
          "The bay was frozen." } },
      { site = { "草屋", "Hut" },
        english = [["My *shell* has become too *small*," said the crab. "Shall we swap houses?" I promised to think about it. When I came back
          from *dinner*, he was in my *bed*. I must say, the shell has a lovely echo.]],
        chinese = [[螃蟹说：“我的*壳=shell*太*小=small*了，咱们换房子吧？”我答应想一想。吃完*晚饭=dinner*回来，
          它已经躺在我*床=bed*上了。说实话，壳里的回声真好听。]],
        { "What was the crab's problem?", "His house was too small.", "He was hungry.", "He hated noise.", "He had lost his way." },
        { "Where does the crab sleep now?", "in a bed", "in his shell", "in the sea", "on a stone" } },
    },
    grammar = { title = { "以前常常", "Used To" },
      rule = { "以前常做、现在不做的事，用 used to，后面的动词用原形。", "<u>Used to<u/> tells what was once usual and is over. The verb after it stays as it is." },
      examples = { "I used to live by the sea.|我以前住在海边。", "He used to be a pilot.|他以前是飞行员。", "We used to fly kites here.|我们以前常在这儿放风筝。" },
      { "He used to … letters with a pencil.", "write", "wrote", "writing", "writes" },
      { "She … to lend me her ladder every summer.", "used", "uses", "using", "use" },
      { "There used to … a gate here.", "be", "was", "is", "been" } },
    pictures = { "egg", "book", "kite", "pearl" } },

  { name = { "冰帽", "Icecap" }, level = "B1", exam = { "营地", "Camp" },
    stories = {
      { site = { "企鹅", "Penguins" },
        english = [[Nine thousand penguins live here, and they all look alike. Pip gave his *friend* a red *hat*, and found her at once.
          The others were watching from *behind* the ice. By the *morning* there were nine thousand red hats.]],
        chinese = [[这儿住着九千只企鹅，长得都一样。皮皮送给*朋友=friend*一顶红*帽子=hat*，一眼就找到了她。
          别的企鹅在冰块*后面=behind*看着。到了*早上=morning*，有了九千顶红帽子。]],
        { "Why did Pip give his friend a hat?", "to find her easily", "It was cold.", "It was her birthday.", "She had lost hers." },
        { "What happened in the end?", "Everybody had a red hat.", "The hat was lost.", "Pip went home.",
          "The ice broke under them all." } },
      { site = { "冰屋", "Ice House" },
        english = [[A *guest* came to our ice house to get warm. We gave him tea and soup, and made a *huge* fire. "That's *enough*," he said at last.
          It was. Now we live beside a small *round* lake.]],
        chinese = [[冰屋来了位*客人=guest*，想暖和暖和。我们端来茶和汤，又生了一个*巨大的=huge*火堆。他终于说：“*够了=enough*。”
          确实够了。现在我们住在一个*圆=round*圆的小湖边上。]],
        { "What did the guest want?", "to get warm", "to go fishing", "to sleep", "to build a house" },
        { "What happened to the house?", "It melted.", "It was sold.", "It flew away.", "The guest bought it." } },
      { site = { "冰山", "Iceberg" },
        english = [[They say that most of an iceberg is *deep* under water. A *whale* went down to see for himself. An hour later he came up with the
          *answer*. "It's true," he said. "And the *library* is excellent."]],
        chinese = [[听说冰山大部分都在*深=deep*水里。一头*鲸鱼=whale*亲自下去看了看，一小时后带回了*回答=answer*：
          “是真的，而且那儿的*图书馆=library*很不错。”]],
        { "What did the whale want to know?", "if it was true", "how cold it was", "where the fish were", "what time it was" },
        { "What did he find under the iceberg?", "a library", "a ship", "a market", "another whale" } },
    },
    grammar = { title = { "冰做的", "Made of Ice" },
      rule = { "说东西被怎样了，用 be 加过去分词。谁做的不重要，要说就用 by。",
        "<u>Be<u/> with the verb's third form tells what is done to a thing. Who does it may follow after <u>by<u/>." },
      examples = { "The house is made of ice.|房子是冰做的。", "The last fish was eaten.|最后一条鱼被吃掉了。", "The hats were made by penguins.|帽子是企鹅做的。" },
      { "The ice house was … in one day.", "built", "build", "building", "builds" },
      { "These hats … by penguins.", "are made", "make", "are making", "makes" },
      { "Our picnic … by the whale.", "was eaten", "ate", "was eating", "eats" } },
    pictures = { "fish", "candle", "compass", "tea" } },
}
