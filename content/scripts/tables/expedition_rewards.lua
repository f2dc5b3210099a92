-- The daily reward by rank, from the best band to the last. Row 13 is for places beyond the board.
local function band(id, first, last, size, name)
  return { id = id, hightrank = first, lowrank = last, demond = size, gold = 100 * size, rankgold = size, say = { honorname = name } }
end

return require("text").rows("expedition_rewards", {
  band(1, 1, 1, 50, { "领头的", "Out in Front" }),
  band(2, 2, 3, 40, { "紧跟着", "Close Behind" }),
  band(3, 4, 10, 30, { "走得快", "Quick Feet" }),
  band(4, 11, 25, 20, { "在路上", "On the Road" }),
  band(5, 26, 1000, 10, { "看风景", "Sightseer" }),
  band(13, 1001, 99999, 5, { "系鞋带", "Tying Laces" }),
})
