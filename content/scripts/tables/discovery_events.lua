-- The lines of a discovery's diary; {0} is "he" or "they". Kinds: 1 setting out, 2 a fight, 3 a find, 4 coming home.
return {
  { id = 1, scripType = 1, colour = 0, nextId = -1, description = "{0}带好干粮，出发了。" },
  { id = 2, scripType = 2, colour = 1, nextId = 3, description = "一只靴子挡住了路。" },
  { id = 3, scripType = 2, colour = 1, nextId = -1, description = "{0}敲了四下鼓，靴子鞠躬让开。" },
  { id = 4, scripType = 3, colour = 3, nextId = 5, description = "草丛里有什么在发亮。" },
  { id = 5, scripType = 3, colour = 3, nextId = -1, description = "{0}捡起来，擦了擦，放进包里。" },
  { id = 6, scripType = 4, colour = 2, nextId = -1, description = "{0}回来了，正好赶上晚饭。" },
}
