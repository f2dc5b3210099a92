-- The eight plants of Yuanxiao's garden, in the order of the client's PlantType. Each grows in some weathers (0 sun, 1 rain, 2 snow, 3
-- thunder) and for some seconds. Some seconds later its visitor comes, who says two lines and swaps a gift for food.
-- No gift holds gems: they would buy the next seeds, and more.
local ANY = "0,1,2,3"

return {
  { seed = "seed-daffodil", weathers = "0,1", grows = 300, calls = 30, likes = "fish", gift = "1500 coin, 2 forge-stone",
    says = { { "我横着走了一上午，才到你家。", "I walked sideways all morning to get here." }, { "水仙有了，水里的呢？", "Nice flower. Any fish with it?" } } },
  { seed = "seed-wood-ear", weathers = "1", grows = 600, calls = 30, likes = "carrot", gift = "3 book-exp, seed-snow-plum",
    says = { { "我是上周出发的。", "I left home last week." }, { "一路上都在想胡萝卜。", "I thought about carrots all the way." } } },
  { seed = "seed-snow-plum", weathers = "2", grows = 1800, calls = 60, likes = "milk", gift = "moon-stone, seed-snow-lotus",
    says = { { "梅花落在我的角上了。", "A plum blossom fell on my antlers." }, { "天冷，有热的吗？", "It's cold. Have you got anything warm?" } } },
  { seed = "seed-camellia", weathers = "0", grows = 900, calls = 30, likes = "honey", gift = "book-music, seed-wood-ear",
    says = { { "我还以为这朵花是一盏灯。", "I thought this flower was a lamp." }, { "不亮也没关系，甜就行。", "It needn't shine, as long as it's sweet." } } },
  { seed = "seed-thunder-grass", weathers = "3", grows = 3600, calls = 60, likes = "bun", gift = "2 sun-stone",
    says = { { "刚才不是雷，是我的肚子。", "That was not thunder. That was my belly." }, { "一个包子就能让天放晴。", "One bun, and it stops." } } },
  { seed = "seed-snow-lotus", weathers = "2", grows = 7200, calls = 60, likes = "honey", gift = "ticket-draw, seed-thunder-grass",
    says = { { "我在山顶等了它十年。", "I waited ten years for it on the mountain." }, { "原来它在你家。", "And it was in your garden." } } },
  { seed = "seed-sunflower", weathers = ANY, grows = 45, calls = 10, likes = "bun", gift = "800 coin, book-exp",
    says = { { "呱。这把伞是你种的？", "Croak. Did you grow this umbrella?" }, { "我闻到包子了，别藏啦。", "I smell a bun. Don't hide it." } } },
  { seed = "seed-bamboo", weathers = ANY, grows = 180, calls = 20, likes = "500 coin", gift = "2 book-exp, seed-daffodil",
    says = { { "竹子能做纸，纸能做书。", "Bamboo makes paper, and paper makes books." }, { "书吃腻了，铜钱脆不脆？", "I'm tired of books. Are coins crunchy?" } } },
}
