-- "type" is 1 fights, 2 wins; "timeType" 1 a day, 2 a week; "dropID" names rows of drops.lua.
return {
  { id = 1, type = 1, timeType = 1, name = "上两次擂台", count = 2, dropID = "1" },
  { id = 2, type = 2, timeType = 1, name = "赢一场", count = 1, dropID = "1,3" },
  { id = 3, type = 1, timeType = 2, name = "上十次擂台", count = 10, dropID = "2" },
  { id = 4, type = 2, timeType = 2, name = "赢五场", count = 5, dropID = "2,4" },
}
