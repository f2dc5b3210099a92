-- For each of the first lands, what a guest tells before the last question on its words: the speaker, the lines in English and Chinese, and
-- the question with its options, the right one first.
return {
  { who = 3012, { "I have four buns.", "我有四个包子。" }, { "Yum! Now I have three. I don't know why.", "真香！现在三个了，不知道为什么。" },
    { "Where is the fourth bun?", "in his mouth", "in the well", "on the tree", "at the market" } },
  { who = 3041, { "Good morning, everybody! It is six o'clock!", "大家早上好，六点了！" }, { "In the evening? Oh. Good evening.", "是晚上六点？哦，晚上好。" },
    { "What time of day is it?", "evening", "morning", "noon", "night" } },
  { who = 3021, { "The wind took my hat.", "风吹走了我的帽子。" }, { "A sheep has it now. It looks better on her.", "帽子在羊头上呢，比我戴着好看。" },
    { "Who has the hat now?", "the sheep", "the wind", "Huniu", "nobody" } },
  { who = 3013, { "I wrote a letter to the moon.", "我给月亮写了封信。" }, { "It answered, \"Too many pages.\"", "它回信说：“太厚了。”" },
    { "What was wrong with the letter?", "It was too long.", "It was empty.", "It was wet.", "It was late." } },
  { who = 3032, { "May I have some tea, please?", "请给我一杯茶，好吗？" }, { "I asked yesterday.", "我昨天就开口了。" },
    { "When did he first ask for tea?", "yesterday", "this morning", "an hour ago", "last year" } },
  { who = 3033, { "Be quiet. The whale is asleep.", "安静，鲸鱼睡着了。" }, { "That storm is her snoring.", "那场暴风雨是她在打呼噜。" },
    { "What is the storm really?", "a snore", "rain", "a ship", "a drum" } },
  { who = 3034, { "Could you lend me your blanket?", "毯子借我好吗？" }, { "You will have it back when the snowman leaves.", "雪人走了就还你。" },
    { "When will the blanket come back?", "in spring", "tonight", "on Monday", "never" } },
  { who = 3043, { "Although there is no wind, my kite is flying.", "虽然没有风，我的风筝还在飞。" }, { "I have been running since lunch.", "我从中午跑到现在。" },
    { "Why is Heming running?", "There is no wind.", "He is late.", "It is raining.", "He is hungry." } },
}
