-- A talk with Yuanxiao, in English with a Chinese note. "to" names what may follow: the player's lines are offered as a choice.
local YUANXIAO, PLAYER = "Daze", "Player"

local lines = {
  { YUANXIAO, "You're back! I only waited all day.", "你回来啦！我只等了一整天。", to = { 2, 3 } },
  { PLAYER, "Sorry, I am late.", "对不起，我来晚了。", to = { 4 } },
  { PLAYER, "Where is my bun?", "我的包子呢？", to = { 5 } },
  { YUANXIAO, "Late is late, cake is cake. Late cake is fine.", "“Late”是晚，“cake”是蛋糕。晚蛋糕也行。", to = { 6, 7 } },
  { YUANXIAO, "I didn't steal it. The bun moved first.", "我没偷吃。是包子先动的。", to = { 6, 7 } },
  { PLAYER, "Time for your bath.", "该洗澡了。", to = { 8 } },
  { PLAYER, "Good night, Yuanxiao.", "晚安，元宵。", to = { 9 } },
  { YUANXIAO, "Bath? I don't know that word.", "洗澡？这个词我不认识。", to = { 7 } },
  { YUANXIAO, "Sleep if you're tired. I'll watch the lamp.", "困了就睡，灯我看着。", to = {} },
}

local function kind(line) return line and (line[1] == PLAYER and "option" or "line") end

local rows = {}
for id, line in ipairs(lines) do
  rows[id] = {
    Id = id, Speaker = line[1], Text = line[2], Note = line[3], Speak = line[1] == PLAYER and "1" or "0",
    CurrentType = kind(line), NextType = kind(lines[line.to[1] or 0]), Next = table.concat(line.to, ","),
  }
end
return rows
