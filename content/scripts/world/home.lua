-- What is said in the little scenes of Yuanxiao's home (content/templates/home/plots): conversations, full-screen cards, lines over heads.
-- A speaker is one of Yuanxiao's faces, the player, or the toad that comes for a sunflower.
local Home = {}

-- Under their ids in the table of dialogues; three lines at most.
Home.talks = {
  [3] = { { "surprised", "有人敲门。谁呀？", "A knock. Who is it?" }, { "player", "没谁。", "Nobody." },
    { "happy", "那请没谁进来坐。", "Then ask Nobody in." } },
  [4] = { { "surprised", "我的包子！谁吃了？", "My bun! Who ate it?" }, { "player", "没谁。", "Nobody." },
    { "think", "我就知道是她。", "I knew it was her." } },
  [5] = { { "afraid", "我不怕。没谁怕打雷。", "I'm not afraid. Nobody is afraid of thunder." },
    { "love", "……过来，我陪你。", "…Come here. I'll sit with you." } },
  [6] = { { "surprised", "吓醒了！快去跟月亮说晚安。", "That woke me! Quick, say good night to the moon." } },
  [7] = { { "proud", "那是三座小山，不是我的。", "Those are three small hills. Not mine." },
    { "player", "登山要带扫帚。", "Climbers bring a broom." } },
  [8] = { { "player", "谁弄坏的？", "Who did this?" }, { "think", "没谁。……好吧，这回是我。", "Nobody. …All right, this time it was me." } },
  [9] = { { "think", "有道题还空着，漏风。", "A question is still open. There's a draught." } },
  [10] = { { "proud", "船长到，水手到，厨师到。都是我。", "Captain here. Crew here. Cook here. All me." } },
  [11] = { { "hungry", "就剩一个包子了，一人一半？", "One bun left. Half each?" } },
  [12] = { { "happy", "大的那半归我，我量过。", "The bigger half is mine. I measured." } },
  [13] = { { "hungry", "那我看着你吃。近一点看。", "Then I'll watch you eat. From close by." } },
  [14] = { { "surprised", "你鞋里有条鱼，能留下吗？", "There's a fish in your shoe. Can we keep it?" },
    { "player", "问问鞋。", "Ask the shoe." } },
  [15] = { { "think", "电视里这人敲得真好。", "That drummer on TV is good." }, { "surprised", "……咦，是你！", "…Oh! It's you!" } },
  [16] = { { "toad", "她为什么看着我？", "Why is she staring at me?" }, { "happy", "她在想你叫什么。", "She's wondering what you're called." } },
  [17] = { { "toad", "她在舔嘴。", "She's licking her lips." }, { "happy", "那一定是个好名字。", "Then it must be a very good name." } },
  [18] = { { "sleepy", "晚安，包子。晚安，月亮。漏了谁没有？", "Good night, bun. Good night, moon. Is anybody left?" },
    { "player", "没谁。", "Nobody." }, { "love", "晚安，没谁。", "Good night, Nobody." } },
}

-- Under their ids in the table of bubbles. Each page has a picture and a text, on the night sky or on the lit stage.
Home.cards = {
  [51] = { on = "plot_Common/stage", { "plot_Common/card_dog_waits", "鼓城有间小屋，屋里有只狗在等人。", "In a small house in Drum City a dog is waiting." },
    { "plot_Common/card_door_opens", "门响了。", "The door opens." } },
  [52] = { on = "plot_Common/night_sky", { "plot_Common/card_moon", "月亮是个包子。", "The moon was a bun." },
    { "plot_Common/card_moon_bitten", "他咬了一小口。", "He took one small bite." },
    { "plot_Common/card_moon_gone", "天就黑了。", "And it went dark." } },
  [53] = { on = "plot_Common/stage", { "plot_Common/card_hills", "清早，屋里多了三座山。", "One morning there were three hills in the room." } },
  [54] = { on = "plot_Common/stage", { "plot_Common/card_ship", "吃完鱼，他想出海。", "Full of fish, he wants to sail." } },
  [55] = { on = "plot_Common/stage", { "plot_Common/card_shoe", "鞋忘在门外，有人搬进去了。", "A shoe was left outside. Somebody has moved in." } },
  [56] = { on = "plot_Common/night_sky", { "plot_Common/card_moon", "很远的地方，有人轻轻呼了一口气。", "Far away, somebody breathed out, very softly." } },
}

-- Lines in bubbles over a figure's head; the last four are for the road to 5-1.
Home.lines = {
  [62] = { "天上掉盐了。", "The sky is spilling salt.", aloud = true },
  [63] = { "……没味道，退回去。", "…No taste. Send it back.", aloud = true },
  [64] = { "谁认识路？", "Who knows the way?" },
  [65] = { "没谁认识路。", "Nobody knows the way." },
  [66] = { "那就跟着她。", "Then let's follow her." },
  [67] = { "……", "…" },
}

-- The text of a card in the form that the client reads; side 2 is the Chinese, 3 the English.
function Home.card(card, side)
  local pages = {}
  for number, page in ipairs(card) do
    pages[number] = ("[bg]%s[\\bg][img]%s,0,34[\\img][txt]%s,0,-304[\\txt]"):format(card.on, page[1], page[side])
  end
  return table.concat(pages)
end

return Home
