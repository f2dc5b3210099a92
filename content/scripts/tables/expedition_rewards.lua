-- The daily reward by rank, from the best band to the last.
return {
  { id = 1, honorname = "领头的", hightrank = 1, lowrank = 1, demond = 50, gold = 5000, rankgold = 50 },
  { id = 2, honorname = "紧跟着", hightrank = 2, lowrank = 3, demond = 40, gold = 4000, rankgold = 40 },
  { id = 3, honorname = "走得快", hightrank = 4, lowrank = 10, demond = 30, gold = 3000, rankgold = 30 },
  { id = 4, honorname = "在路上", hightrank = 11, lowrank = 100, demond = 20, gold = 2000, rankgold = 20 },
  { id = 5, honorname = "看风景", hightrank = 101, lowrank = 99999, demond = 10, gold = 1000, rankgold = 10 },
}
