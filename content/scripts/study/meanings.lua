-- The meanings of all words that can be learnt, in easy English, for those who play in English. Other players see the Chinese word: that of
-- the story or, where no story has the word, the one before the "|".
return {
  apple = "a fruit that grows on trees", goat = "an animal with horns and a beard", eight = "one more than seven", round = "like a ball or a coin",
  market = "a place with many stalls", buy = "to pay for and get", basket = "you carry eggs in it", count = "to say one, two, three",
  small = "not big", dinner = "the last meal of the day", lost = "nowhere to be found", mirror = "glass that shows your face",

  morning = "the first part of the day", clock = "it shows the time", late = "after the right time", asleep = "dreaming, with eyes shut",
  ship = "a big boat", bag = "it carries your things", run = "to move along, often fast", wait = "to stay until something comes",
  night = "the dark part of the day", light = "it helps you see in the dark", bed = "you sleep in it", breakfast = "the first meal of the day",

  wind = "air that moves", hat = "it sits on your head", under = "lower than something", behind = "at the back of something",
  bee = "an insect that makes honey", flower = "the prettiest part of a plant", fox = "a red animal like a dog",
  photo = "a picture from a camera", sheep = "an animal that gives wool", cross = "to go to the other side",
  river = "water on its way to the sea", friend = "somebody you like and trust",

  write = "to put words on paper", letter = "words in an envelope", ink = "it makes a pen write", empty = "with nothing inside",
  grow = "to get bigger", feather = "a bird wears many of them", hate = "to dislike very much", page = "one side of a sheet of paper",
  library = "a house full of books", borrow = "to take, and give back later", forget = "not to remember", window = "glass in a wall",

  elephant = "a big grey animal with a trunk", polite = "with good manners", guest = "somebody who visits you",
  enough = "as much as you need", spoon = "you eat soup with it", mouse = "a tiny animal that loves cheese",
  waiter = "he brings food to your table", cup = "you drink tea from it", captain = "the leader of a ship",
  repair = "to mend something broken", need = "must have", bread = "it is baked, and good with butter",

  whale = "the biggest animal in the sea", question = "it wants an answer", ear = "you hear with it", answer = "what you say when you are asked",
  heavy = "hard to lift", deep = "a long way down", huge = "very, very big", breathe = "to take in air",
  giant = "a very tall person in stories", shell = "the hard house of a snail or a crab", quiet = "without noise", listen = "to use your ears",

  neighbour = "somebody who lives next door", complain = "to say that you are not happy", noise = "sound that nobody wants",
  silence = "no sound at all", blank = "with nothing written on it", pencil = "you can rub out what it writes",
  advice = "words that help you choose", apology = "a way to say sorry", ladder = "steps that you can carry",
  lend = "to give for a while", village = "smaller than a town", discover = "to find for the first time",

  although = "even though", cancel = "to say that it won't happen", festival = "days of music and good food",
  edge = "the place where something ends", risk = "a chance that things go wrong", balloon = "a big bag of hot air that flies",
  view = "everything you can see from a place", fog = "a cloud on the ground", decide = "to make up your mind",
  picnic = "lunch on the grass", storm = "wind, rain and thunder", instead = "in place of something else",

  -- Pictures in questions.
  egg = "鸡蛋|a hen lays it", carrot = "胡萝卜|a root that rabbits love", bell = "铃铛|it rings", map = "地图|it shows the way",
  fish = "鱼|it swims, and never gets wet feet", rope = "绳子|it ties a boat to the pier", sunflower = "向日葵|a tall yellow flower",
  umbrella = "雨伞|it keeps the rain off", bone = "骨头|a dog's treasure", book = "书|many pages with a story", candle = "蜡烛|a small light made of wax",
  tea = "茶|a hot drink from leaves", cheese = "奶酪|milk that has grown up", honey = "蜂蜜|sweet food made by bees",
  grapes = "葡萄|fruit that hangs together", pearl = "珍珠|a white ball from a shell", coral = "珊瑚|a garden under the sea",
  compass = "指南针|it knows where north is", noodles = "面条|long, soft, and in soup",
  needle = "针|you sew with it", kite = "风筝|it flies on a string",

  -- Things of the home, and what Yuanxiao can do.
  sofa = "沙发|a seat for two or three", armchair = "扶手椅|a seat for one", fridge = "冰箱|it keeps food cold",
  television = "电视|a box that shows pictures", drawer = "抽屉|a box inside a table", table = "桌子|you eat at it",
  lamp = "灯|it makes a room bright", picture = "画|it hangs on the wall", cushion = "垫子|something soft to sit on",
  potty = "便盆|a small toilet", bush = "灌木|like a tree, but small", frog = "青蛙|a green animal that jumps", gate = "大门|a door in a fence",
  camera = "相机|it takes photos", album = "相册|a book full of photos", basketball = "篮球|you throw it through a high hoop",
  balls = "小球|round toys that roll and bounce",
  jump = "跳|to go up with both feet", dance = "跳舞|to move to music",
}
