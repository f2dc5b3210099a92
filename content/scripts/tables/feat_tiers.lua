-- A battle's feat score earns the first tier whose "Score" it does not pass.
return {
  { id = 1, Score = 30, Title = "有掌声", StartBox = "small_opening", EndBox = "small_opened" },
  { id = 2, Score = 70, Title = "有人叫好", StartBox = "middle_opening", EndBox = "middle_opened" },
  { id = 3, Score = 9999, Title = "满堂彩", StartBox = "big_opening", EndBox = "big_opened" },
}
