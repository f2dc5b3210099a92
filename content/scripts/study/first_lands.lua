-- What there is to learn in lands 1 to 4; the form is explained in study/lands.lua.
return {
  { name = { "苹果郡", "Appleshire" }, level = "A1", exam = { "水井", "Well" },
    stories = {
      { site = { "果园", "Orchard" },
        english = [[This is an *apple* tree. It has nine apples. A *goat* eats one. "Only one," says the goat.
          It says this *eight* more times. Now the tree has only leaves, and the goat is *round*.]],
        chinese = [[这是一棵*苹果=apple*树，上面有九个苹果。*山羊=goat*吃了一个，说：“就一个。”
          这句话它又说了*八=eight*遍。现在树上只有叶子，山羊*圆=round*了一圈。]],
        { "How many apples does the goat eat?", "nine", "one", "eight", "ten" },
        { "What is round now?", "the goat", "the tree", "the basket", "the door" } },
      { site = { "集市", "Market" },
        english = [[Grandma goes to the *market* to *buy* six eggs. She puts them in her *basket*. The day is warm and the road is long.
          At home she *counts=count* them. She has five eggs and one chick.]],
        chinese = [[奶奶去*集市=market*，要*买=buy*六个鸡蛋。她把鸡蛋放进*篮子=basket*。天很暖，路很长。
          到家*数一数=count*：五个鸡蛋，一只小鸡。]],
        { "How many eggs does Grandma buy?", "six", "five", "one", "seven" },
        { "What is new in the basket?", "a chick", "an apple", "a goat", "a cat" } },
      { site = { "农舍", "Cottage" },
        english = [[Four brothers live in a *small* house. At *dinner*, Tom counts them. "One, two, three. Oh no! One brother is *lost*!"
          They look everywhere. Then Tom looks in the *mirror*. "There you are!" he says.]],
        chinese = [[四兄弟住在一间*小=small*屋里。吃*晚饭=dinner*时汤姆点人数：“一、二、三。不好，*丢了=lost*一个！”
          大家到处找。后来汤姆看了看*镜子=mirror*：“原来你在这儿！”]],
        { "How many brothers live in the house?", "four", "three", "two", "five" },
        { "Where is the lost brother?", "in the mirror", "in the garden", "at the market", "under the bed" } },
    },
    grammar = { title = { "一个和许多", "One and Many" },
      rule = { "一个东西用 a，元音开头的词前用 an。不止一个，多数在词尾加 s。",
        "One thing takes <u>a<u/>, or <u>an<u/> before a vowel sound, as in <u>an egg<u/>. More than one usually takes an <u>s<u/> at the end." },
      examples = { "I have a basket.|我有一个篮子。", "This is an egg.|这是一个鸡蛋。", "We see two goats.|我们看见两只山羊。" },
      { "I eat … apple every day.", "an", "a", "two", "many" },
      { "She has three …", "eggs", "egg", "an egg", "a egg" },
      { "There is … goat in the garden.", "a", "an", "two", "many" } },
    pictures = { "apple", "basket", "egg", "carrot" },
    quizzes = {
      { "Which one grows on a tree?", "an apple", "a goat", "a basket", "an egg", why = "apple 是苹果。" },
      { "Five and three make …", "eight", "seven", "nine", "two", why = "eight 是八。" } },
    riddles = {
      { "Last night I went out, and I never left the house. What am I?",
        "the great lamp", "the cat", "the moon", "your uncle", why = "Eight flames, eight lands. Come on!" },
      { "I have a hundred sleeves and not one arm. What am I?",
        "a costume trunk", "an octopus", "a boot", "a gong", why = "Not one arm, and still he won't let go." } } },

  { name = { "钟港", "Clockhaven" }, level = "A1", exam = { "港口", "Harbour" },
    stories = {
      { site = { "钟楼", "Clock Tower" },
        english = [[Every *morning* the big *clock* rings at seven o'clock. Today it is quiet, and everybody is *late*. Why?
          A cat is *asleep* on the long hand. The town lets her sleep. Today, seven o'clock can wait.]],
        chinese = [[每天*早晨=morning*七点，大*钟=clock*都会响。今天它没出声，人人都*迟到=late*了。为什么？
          一只猫在分针上*睡着了=asleep*。全镇都由她睡。今天的七点，可以等一等。]],
        { "When does the clock usually ring?", "at seven o'clock", "at nine o'clock", "at noon", "at night" },
        { "Where is the cat?", "on the long hand", "under the tower", "on a ship", "in bed" } },
      { site = { "帆船", "Ship" },
        english = [[The *ship* leaves at ten. Ben *runs=run* to the harbour with his *bag* and a map. It is half past ten!
          "Oh no, I am late," he says. But the sailors always *wait* for Ben. He is the captain.]],
        chinese = [[*船=ship*十点开。阿本拎着*包=bag*、夹着地图往港口*跑=run*。十点半了！“糟了，我迟到了。”
          可水手们总会*等=wait*他：他是船长。]],
        { "What time does Ben arrive?", "at half past ten", "at ten", "at half past nine", "at eleven" },
        { "Why do the sailors wait?", "Ben is the captain.", "It is raining.", "They are hungry.", "The ship is old." } },
      { site = { "灯塔", "Lighthouse" },
        english = [[Mia works at *night*. She turns on the big *light* at eight and goes to *bed* at six.
          She has *breakfast* with the moon and dinner with the sun. "Good morning," she says to the stars.]],
        chinese = [[米娅在*夜里=night*上班。她八点打开大*灯=light*，六点上*床=bed*。
          她陪月亮吃*早饭=breakfast*，陪太阳吃晚饭。她对星星说：“早上好。”]],
        { "When does Mia work?", "at night", "at noon", "in the afternoon", "on Sundays only" },
        { "What does Mia do at six?", "She goes to bed.", "She turns on the light.", "She gets up.", "She goes fishing." } },
    },
    grammar = { title = { "什么时候", "At, On and In" },
      rule = { "几点钟用 at，哪一天用 on，上午、下午、月份和季节用 in。夜里是 at night。",
        "Use <u>at<u/> for the hour, <u>on<u/> for the day, and <u>in<u/> for mornings, months and seasons. But say <u>at night<u/>." },
      examples = { "I get up at seven.|我七点起床。", "We sail on Monday.|我们星期一出海。", "She reads in the morning.|她早上读书。" },
      { "The ship leaves … ten o'clock.", "at", "on", "in", "to" },
      { "We go to the market … Sunday.", "on", "in", "to", "under" },
      { "It is cold … winter.", "in", "on", "to", "of" } },
    pictures = { "apple", "map", "egg", "fish" },
    quizzes = {
      { "It is dark. What do we need?", "a lamp", "a sofa", "a fridge", "a table", why = "lamp 是灯。" },
      { "The goat eats nine apples. Now it is …", "round", "small", "empty", "lost", why = "round 是圆。" } },
    riddles = {
      { "Turn left, and there it is. Turn right, and there it is again, going cold on the table. What is it?",
        "breakfast", "the sea", "your bed", "the moon", why = "Good. I've only had two breakfasts." },
      { "I have been running all day, and I'm still in the same place. Who am I?",
        "King Carousel", "a panda", "the noodle cook", "Grandpa Trunk", why = "Somebody get him a chair." } } },

  { name = { "风车原", "Windmill Low" }, level = "A1", exam = { "小桥", "Bridge" },
    stories = {
      { site = { "风车", "Windmill" },
        english = [[The *wind* takes Anna's *hat*. She looks *under* the cart. She looks *behind* the door. Then she looks up.
          The hat is on the windmill, going round and round. It comes back every minute to say hello.]],
        chinese = [[*风=wind*吹走了安娜的*帽子=hat*。她看看车*下面=under*，看看门*后面=behind*，再一抬头：
          帽子挂在风车上，转了一圈又一圈，每分钟回来打一次招呼。]],
        { "What takes the hat?", "the wind", "a sheep", "a bird", "Anna's brother" },
        { "Where is the hat?", "on the windmill", "under the cart", "behind the door", "in the river" } },
      { site = { "花田", "Flowers" },
        english = [[A *bee* sits on a red *flower*. A frog sits behind the bee. A duck sits behind the frog.
          A *fox* sits behind the duck. Is it lunchtime? No. "Smile!" says the rabbit, and takes a *photo*.]],
        chinese = [[*蜜蜂=bee*坐在一朵红*花=flower*上。青蛙坐在蜜蜂后面，鸭子坐在青蛙后面，
          *狐狸=fox*坐在鸭子后面。要开饭了吗？不是。兔子说：“笑一个！”然后拍了张*照片=photo*。]],
        { "Who sits behind the frog?", "the duck", "the bee", "the cat", "the rabbit" },
        { "What does the rabbit do?", "It takes a photo.", "It eats lunch.", "It runs away.", "It picks a flower." } },
      { site = { "羊圈", "Sheep" },
        english = [[Ten *sheep* want to *cross* the *river*. Each one walks behind a *friend*. They walk all day, but the river is
          still far away. Why? The first sheep is walking behind the last one.]],
        chinese = [[十只*绵羊=sheep*想*渡过=cross*一条*河=river*。每只都跟在一个*朋友=friend*后面。走了一整天，河还是很远。
          为什么？第一只跟在最后一只后面。]],
        { "What do the sheep want to cross?", "the river", "the road", "the sea", "the garden" },
        { "How are the sheep walking?", "in a circle", "over the bridge", "up a hill", "into the water" } },
    },
    grammar = { title = { "在哪里", "Where Is It?" },
      rule = { "in 是在里面，on 是在上面，under 是在下面，behind 是在后面。一个用 is，多个用 are。",
        "<u>In<u/> is inside, <u>on<u/> is on top, <u>under<u/> is below, <u>behind<u/> is at the back. One thing <u>is<u/>; many things <u>are<u/>." },
      examples = { "The bee is on the flower.|蜜蜂在花上。", "The fish are in the river.|鱼在河里。", "Who is behind me?|谁在我后面？" },
      { "The boat goes … the bridge.", "under", "of", "at", "between" },
      { "The ducks … in the river.", "are", "is", "am", "be" },
      { "The cat is in front of the sofa. The sofa is … the cat.", "behind", "under", "on", "in" } },
    pictures = { "carrot", "sunflower", "map", "bone" },
    quizzes = {
      { "The milk is warm. Put it in the …", "fridge", "drawer", "cushion", "lamp", why = "fridge 是冰箱。" },
      { "Who eats all the apples?", "a goat", "a basket", "a mirror", "a clock", why = "goat 是山羊。" } },
    riddles = {
      { "The river lights are gone, and somebody burped. What did he have for supper?",
        "the lights", "the boats", "soup", "a lemon", why = "That explains the glow." },
      { "I've eaten a whole river of lamps, and I'm still afraid. What of?",
        "the dark", "the crabs", "the bill", "the soup", why = "So am I, a little. Leave the door open." } } },

  { name = { "墨林", "Inkwood" }, level = "A2", exam = { "纸鹤", "Paper Crane" },
    stories = {
      { site = { "墨水瓶", "Ink" },
        english = [[Leo wanted to *write* a long *letter*, but his *ink* bottle was *empty*. So he sent a clean page.
          A week later his friend answered, "Thank you! It is your first letter with no mistakes."]],
        chinese = [[利奥想*写=write*一封长*信=letter*，可他的*墨水=ink*瓶是*空的=empty*，只好寄了一张白纸。
          一周后朋友回信：“谢谢！这是你第一封没有错字的信。”]],
        { "Why did Leo send a clean page?", "He had no ink.", "He had no time.", "He was angry.", "He had no friends." },
        { "When did his friend answer?", "a week later", "the next day", "a year later", "that evening" } },
      { site = { "羽毛树", "Feather Tree" },
        english = [[Pens *grow* on this tree. Lily picked a green *feather* and wrote, "I *hate* carrots." The words moved about on the
          *page*. Now they said, "I have never tried carrots." The pens here only write the truth.]],
        chinese = [[这棵树上会*长出=grow*笔。莉莉摘下一根绿*羽毛=feather*，写道：“我*讨厌=hate*胡萝卜。”字在*书页=page*上动了起来，
          变成：“我从没尝过胡萝卜。”这里的笔只写真话。]],
        { "What did Lily pick?", "a green feather", "a carrot", "a red flower", "an apple" },
        { "What is true about Lily?", "She has never tried carrots.", "She eats carrots every morning.", "She grows carrots.",
          "She cannot write." } },
      { site = { "书屋", "Library" },
        english = [[Sam went to the *library* to *borrow* a book about birds. He *forgot=forget* to take it back.
          On Friday he opened the *window*, and the book flew home by itself. It left a note. "You read too slowly."]],
        chinese = [[山姆去*图书馆=library*，想*借=borrow*一本讲鸟的书。后来他*忘=forget*了还。
          星期五他打开*窗户=window*，书自己飞回去了，还留了张字条：“你读得太慢。”]],
        { "What was the book about?", "birds", "windows", "ships", "letters" },
        { "How did the book get home?", "It flew.", "Sam took it back.", "It went by ship.", "A friend carried it." } },
    },
    grammar = { title = { "昨天的事", "The Past" },
      rule = { "说过去的事，多数动词加 ed。有些词自己变样，要一个一个记。有了 did，动词就不变。",
        "To talk about the past, most verbs take <u>ed<u/>. Some change their shape, and must be learnt one by one. After <u>did<u/> "
          .. "the verb stays as it is." },
      examples = { "She opened the letter.|她打开了信。", "He went home.|他回家了。（go 变 went）",
        "I wrote a page. Did you write one?|我写了一页，你写了吗？（write 变 wrote）" },
      { "Yesterday I … a camera.", "borrowed", "borrow", "borrows", "borrowing" },
      { "Last week we … to the library.", "went", "go", "goed", "going" },
      { "Did she … a letter last night?", "write", "wrote", "writes", "writed" } },
    pictures = { "letter", "feather", "book", "candle" },
    quizzes = {
      { "We go to the market to … eggs.", "buy", "wait", "run", "jump", why = "buy 是买。" },
      { "How many eggs are there? Let's … them.", "count", "wait", "run", "dance", why = "count 是数一数。" } },
    riddles = {
      { "You can't give one without getting one back. At Maple Pass, it's the toll. What is it?",
        "a hug", "a coin", "a sneeze", "a ticket", why = "Have another, in case they check." },
      { "The marks on my door go up and up, and then they stop. Who grew?",
        "the children", "the door", "the moss", "the cat", why = "Grown up. Not gone." } } },
}
