-- "type" is 1 fights, 2 wins; "timeType" 1 a day, 2 a week; "dropID" names rows of drops.lua.
return require("text").rows("arena_missions", {
  { id = 1, type = 1, timeType = 1, count = 2, dropID = "1", say = { name = { "上两次擂台", "Step into the ring twice" } } },
  { id = 2, type = 2, timeType = 1, count = 1, dropID = "1,3", say = { name = { "赢一场", "Win a fight" } } },
  { id = 3, type = 1, timeType = 2, count = 10, dropID = "2", say = { name = { "上十次擂台", "Step into the ring ten times" } } },
  { id = 4, type = 2, timeType = 2, count = 5, dropID = "5,4", say = { name = { "赢五场", "Win five fights" } } },
})
