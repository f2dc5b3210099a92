-- What there is to learn in lands 5 to 8; the form is explained in study/lands.lua.
return {
  { name = { "茶壶岛", "Teapot Isle" }, level = "A2", exam = { "方糖山", "Sugar" },
    stories = {
      { site = { "茶壶", "Teapot" },
        english = [[An *elephant* came to tea. "Could I have a little more, please?" he asked, forty times. He was a very *polite* *guest*.
          "Have you had *enough*?" asked Mrs Lee at last. "Yes, thank you. Now may I drink some? That was my bath."]],
        chinese = [[一头*大象=elephant*来喝茶。“请再给我一点，好吗？”他问了四十遍，真是位*有礼貌的=polite**客人=guest*。
          李太太终于问：“这下*足够=enough*了吧？”“够了，谢谢。现在我能喝一点吗？刚才是洗澡。”]],
        { "How many times did the elephant ask for more?", "forty", "four", "fourteen", "twice" },
        { "What did he do with the tea?", "He washed in it.", "He drank it all.", "He sold it.", "He took it home." } },
      { site = { "茶杯", "Cups" },
        english = [["Excuse me, may I have a *spoon*?" asked the *mouse*. The *waiter* brought one. "And a *cup* of cold tea, please.
          No cheese today." The mouse climbed into the cup, picked up the spoon and rowed round and round all afternoon.]],
        chinese = [[“劳驾，能给我一把*勺子=spoon*吗？”*老鼠=mouse*问。*服务员=waiter*拿来一把。“再来一*杯=cup*凉茶，今天不要奶酪。”
          老鼠爬进杯子，抄起勺子，一圈一圈划了一下午。]],
        { "What did the mouse ask for first?", "a spoon", "a cup", "some cheese", "some sugar" },
        { "Why did the mouse need the spoon?", "to row", "to eat soup", "to add sugar", "to dig a hole" } },
      { site = { "糕点铺", "Bakery" },
        english = [[The bakery clock is always five minutes slow. The *captain* wants to *repair* it. "Please don't," says the baker.
          "My bread *needs=need* those five minutes." So the ships wait, and everybody sails with warm *bread* and honey.]],
        chinese = [[面包店的钟总是慢五分钟。*船长=captain*想*修理=repair*它，面包师说：“别修，我的面包就*需要=need*这五分钟。”
          于是船都等一等，人人带着热*面包=bread*和蜂蜜出海。]],
        { "Who likes the clock as it is?", "the baker", "the captain", "the waiter", "nobody" },
        { "Why do the ships wait?", "The bread is not ready.", "The sea is rough.", "The captain is asleep.", "The clock has stopped." } },
    },
    grammar = { title = { "客气地问", "Asking Politely" },
      rule = { "请别人帮忙，说 Could you；自己想要，说 May I；招待别人，说 Would you like。could 和 may 后面的动词用原形。",
        "<u>Could you<u/> asks for help, <u>May I<u/> asks for yourself, and <u>Would you like<u/> offers. After could and may the verb stays as it is." },
      examples = { "Could you help me, please?|请帮帮我好吗？", "May I sit here?|我可以坐这儿吗？", "Would you like some tea?|喝点茶吗？" },
      { "Could you … the sugar, please?", "pass", "passes", "passed", "passing" },
      { "… you like some cake?", "Would", "May", "Are", "Have" },
      { "Which is the most polite?", "May I have a spoon, please?", "Give me a spoon.", "I want a spoon.", "A spoon, now!" } },
    pictures = { "tea", "cheese", "honey", "grapes" },
    quizzes = {
      { "I look into it and see my own face. What is it?", "a mirror", "a table", "a cushion", "a clock", why = "mirror 是镜子。" },
      { "Where is my hat? I can't find it. It is …", "lost", "late", "round", "asleep", why = "lost 是丢了。" } },
    riddles = {
      { "It's yours, but your friends use it more than you do. What is it?",
        "your name", "your nose", "your drum", "your bed", why = "Hold on to it. Names run away here." },
      { "I'm painted down to the last claw, and still I'm not finished. What did the painter forget?",
        "to sign me", "to feed me", "to wash me", "to wake me", why = "Has anybody got a pen?" } } },

  { name = { "鲸湾", "Whale Bay" }, level = "A2", exam = { "珊瑚林", "Coral" },
    stories = {
      { site = { "鲸鱼", "Whale" },
        english = [[On Monday, Kim asked the *whale*, "How are you?" The *question* had a long way to go, from his tail to his *ear*.
          The *answer* came on Thursday. "Fine, thank you. But you are standing on me."]],
        chinese = [[星期一，小金问*鲸鱼=whale*：“你好吗？”这个*问题=question*要从尾巴走到*耳朵=ear*，路很远。
          *回答=answer*星期四才到：“很好，谢谢。不过你正踩着我呢。”]],
        { "When did the answer come?", "on Thursday", "on Monday", "on Tuesday", "on Sunday" },
        { "Where was Kim standing?", "on the whale", "on a ship", "on the beach", "on a bridge" } },
      { site = { "潜水盔", "Diver" },
        english = [[The diver put on her *heavy* helmet and went down into the *deep* water. A *huge* fish looked at her.
          "Can't you *breathe* here?" he asked. "Poor thing. When I visit your town, I wear a bowl too."]],
        chinese = [[潜水员戴上*沉重的=heavy*头盔，潜进*深=deep*水里。一条*巨大的=huge*鱼看着她：
          “你在这儿不能*呼吸=breathe*吗？真可怜。我去你们镇上，也得戴个鱼缸。”]],
        { "What did the diver put on?", "a heavy helmet", "a warm coat", "a paper hat", "new shoes" },
        { "What does the fish wear in town?", "a bowl", "a scarf", "boots", "glasses" } },
      { site = { "贝壳宫", "Shell" },
        english = [[A *giant* found a *shell* and held it to his ear. "Be *quiet*, everybody! I want to *listen* to the sea."
          He waited. At last a tiny voice said, "The sea is out. This is the crab. Can I take a message?"]],
        chinese = [[地上有个*贝壳=shell*。“大家*安静=quiet*！”*巨人=giant*捡起来贴在耳边，“我要*听=listen*海。”
          他等啊等，终于有个小小的声音说：“海出门了，我是螃蟹。要留个话吗？”]],
        { "What did the giant want to hear?", "the sea", "a song", "the wind", "a story" },
        { "Who spoke to the giant?", "a crab", "a whale", "a diver", "the sea" } },
    },
    grammar = { title = { "比一比", "Bigger and Smaller" },
      rule = { "比较两样东西，短的形容词加 er，后面跟 than。辅音加 y 结尾的，把 y 改成 ier。good 变成 better。",
        "To compare two things, a short word takes <u>er<u/>, and <u>than<u/> follows. After a consonant, y turns into <u>ier<u/>. Good becomes better." },
      examples = { "The sea is deeper than the river.|海比河深。", "A whale is heavier than a ship's cat.|鲸鱼比船上的猫重。",
        "Your spoon is better than mine.|你的勺子比我的好。" },
      { "A mouse is … than a whale.", "smaller", "small", "smallest", "more small" },
      { "The fridge is heavier … the television.", "than", "then", "as", "from" },
      { "Today the weather is … than yesterday.", "better", "gooder", "best", "good" } },
    pictures = { "feather", "fish", "map", "coral" },
    quizzes = {
      { "The ship leaves at ten. I come at half past ten. I am …", "late", "asleep", "small", "round", why = "late 是迟到。" },
      { "Ten books and only two hands! Put the books in your …", "bag", "ear", "lamp", "clock", why = "bag 是包。" } },
    riddles = {
      { "I always have the last word, and never the first. Who am I?",
        "an echo", "a snowman", "a goat", "a teacher", why = "Echo! …Echo! …All right, stop it." },
      { "Winter has missed its stop. Who is still waiting to get on?",
        "spring", "a snowman", "the echo", "the moon", why = "Keep her a seat by the stove." } } },

  { name = { "雪铃国", "Snowbell" }, level = "B1", exam = { "雪人", "Snowman" },
    stories = {
      { site = { "雪铃", "Bell" },
        english = [[For years Mr Berg's *neighbour* rang a bell at dawn, and every day he went over to *complain* about the *noise*.
          One morning there was *silence*. He hurried over and found her ill in bed. He made soup, then rang the bell himself.]],
        chinese = [[多年来，伯格先生的*邻居=neighbour*天一亮就摇铃，他天天上门*抱怨=complain**噪声=noise*太大。
          一天早上，一片*寂静=silence*。他赶过去，发现她病倒在床。他煮了汤，然后自己摇响了铃。]],
        { "Why did Mr Berg hurry over?", "The bell had not rung.", "The bell was too loud.", "He wanted soup.", "She had called him." },
        { "What does the ending show?", "He cares about her.", "He wants to move.", "He is still angry.", "He cannot cook." } },
      { site = { "木屋", "Cabin" },
        english = [[The only book in the mountain cabin had one *blank* page. Guests complained, so the keeper left a *pencil* beside it.
          By spring the page held three recipes, some *advice* about cats and one *apology*. Nobody has complained since.]],
        chinese = [[山上小屋里只有一本书，还有一页是*空白=blank*的，客人都来抱怨。看屋人在旁边放了支*铅笔=pencil*。
          到了春天，那页上有三个菜谱、几句养猫的*建议=advice*和一句*道歉=apology*。再也没人抱怨。]],
        { "What did the keeper do?", "He offered a pencil.", "He bought a new book.", "He closed the cabin.", "He wrote a recipe." },
        { "Why did the complaints stop?", "Guests filled the page themselves.", "The keeper bought a much better book.",
          "Winter ended.", "A cat ate it." } },
      { site = { "枞树", "Fir" },
        english = [[Nora agreed to *lend* her *ladder* to Erik. He passed it on to half the *village*. When she needed it, nobody knew
          where it was. She knocked on every door, and *discovered=discover* twelve new friends, but no ladder.]],
        chinese = [[诺拉答应把*梯子=ladder**借给=lend*埃里克，他又转借给了半个*村子=village*。等她要用时，谁也不知道梯子在哪儿。
          她挨家敲门，*发现=discover*自己多了十二个朋友，梯子还是没有。]],
        { "Who borrowed the ladder first?", "Erik", "Nora", "the keeper", "Mr Berg" },
        { "What did Nora get in the end?", "new friends", "her ladder", "a new ladder", "an apology" } },
    },
    grammar = { title = { "到现在为止", "Since and For" },
      rule = { "到现在为止的事，用 have 或 has 加过去分词。since 后面是起点，for 后面是一段时间。",
        "<u>Have<u/> or <u>has<u/>, with the verb's third form, tells what has happened up to now. <u>Since<u/> names its start, <u>for<u/> its length." },
      examples = { "It has been cold since Monday.|从星期一起一直很冷。", "We have been neighbours for ten years.|我们做了十年邻居。",
        "Have you seen my ladder?|你见过我的梯子吗？" },
      { "She has lived here … 2010.", "since", "for", "during", "ago" },
      { "I have known him … three winters.", "for", "since", "at", "ago" },
      { "He has never … a snowman.", "built", "build", "builds", "building" } },
    pictures = { "bell", "book", "candle", "noodles" },
    quizzes = {
      { "Good morning! We get up, we wash, and then we eat …", "breakfast", "dinner", "the clock", "the bed", why = "breakfast 是早饭。" },
      { "I can't read in the dark. Please turn on the …", "light", "night", "bed", "river", why = "light 是灯、光。" } },
    riddles = {
      { "I come in every day, and I never wipe my feet. What am I?",
        "the tide", "a sandcastle", "a shell", "the moon", why = "Eight times a day, and never on time." },
      { "I play everything, and I play it first. Which part of the music do I leave out?",
        "the rests", "the drums", "the loud part", "the end", why = "Eight arms, and not one that can wait." } } },

  { name = { "鸢峰", "Kite Peaks" }, level = "B1", exam = { "高塔", "Tower" },
    stories = {
      { site = { "风筝", "Kite" },
        english = [[*Although* there was no wind, Mei refused to *cancel* the kite *festival*. She took everybody to the top of the cliff,
          and they hung their kites over the *edge*. The people in the valley said they had never seen kites fly so steadily.]],
        chinese = [[*虽然=although*没有风，小梅还是不肯*取消=cancel*放风筝的*节日=festival*。她带大家登上悬崖，
          把风筝从*边缘=edge*垂下去。山谷里的人都说，从没见过飞得这么稳的风筝。]],
        { "What was the problem?", "There was no wind.", "It was raining.", "The kites were lost.", "Nobody came." },
        { "Why did the kites look so steady?", "They were hanging down.", "They were new.", "The wind was strong.", "They were small." } },
      { site = { "热气球", "Balloon" },
        english = [[Hugo knew the *risk*, but he took his *balloon* up to enjoy the *view*. Thick *fog* hid everything for three hours.
          When it cleared, he was amazed to see a village exactly like his own. He had forgotten to untie the rope.]],
        chinese = [[雨果知道有*风险=risk*，还是坐上*热气球=balloon*去看*风景=view*。浓*雾=fog*遮了三个小时，什么也看不见。
          雾散了，他惊讶地看见一个和家乡一模一样的村子。原来他忘了解绳子。]],
        { "Why did Hugo go up?", "to enjoy the view", "to escape the fog", "to visit a friend", "to win a race" },
        { "Where was he when the fog cleared?", "above his own village", "over the sea", "in another country", "on a mountain" } },
      { site = { "山寺", "Temple" },
        english = [[Two monks could not *decide* whether to have their *picnic* by the lake or on the hill. They argued until a *storm*
          arrived, and ate under the kitchen table *instead*. They have held it there every year since, whatever the weather.]],
        chinese = [[两个和尚*决定=decide*不了*野餐=picnic*该去湖边还是山上，一直争到*暴风雨=storm*来了，
          只好*改为=instead*在厨房桌子底下吃。从此年年都在那儿办，不管天气好坏。]],
        { "What did the monks argue about?", "where to eat", "what to cook", "when to leave", "who should pay" },
        { "Where do they have their picnic now?", "under the kitchen table", "by the lake", "on the hill above the lake",
          "in the tower" } },
    },
    grammar = { title = { "如果", "If It Rains" },
      rule = { "说将来可能的事，if 后面用一般现在时，另一半用 will。unless 的意思是“如果不”。",
        "For what may happen, <u>if<u/> takes the present, and the other half takes <u>will<u/>. <u>Unless<u/> means if not." },
      examples = { "If it rains, we will stay in.|如果下雨，我们就不出门。", "If you hurry, you will see the sunrise.|快一点，就能看到日出。",
        "The kite won't fly unless the wind blows.|不刮风，风筝就飞不起来。" },
      { "If it … tomorrow, we will cancel the picnic.", "rains", "rained", "raining", "rain" },
      { "If you climb the tower, you … the sea.", "will see", "saw", "seeing", "to see" },
      { "We will miss the balloon … we hurry.", "unless", "instead", "despite", "during" } },
    pictures = { "kite", "rope", "grapes", "umbrella" },
    quizzes = {
      { "It turns a windmill, and it ran away with my hat. What is it?", "the wind", "the river", "a sheep", "a bridge", why = "wind 是风。" },
      { "Who visits a hundred flowers a day and makes honey?", "a bee", "a fox", "a frog", "a sheep", why = "bee 是蜜蜂。" } },
    riddles = {
      { "Give it to a hundred friends, and you still have all of it. What is it?",
        "a flame", "a bun", "a sock", "a drum", why = "Seven are home. One to go." },
      { "Every night, for a thousand years, I put something out. It wasn't the cat. What was it?",
        "the lamps", "the milk", "the washing", "the chairs", why = "A thousand years, and nobody said thank you." } } },
}
