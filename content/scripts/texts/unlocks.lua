return {
  [10002001] = { "{0}级开放", "Opens at level {0}" },
  [10002002] = { "赢下“{0}”\n后开放", "Opens after \"{0}\"" },
  [10002004] = { "还没开放。", " is not open yet." },
  [10002005] = { "这份礼领过了。", "You've already claimed this gift." },
  [10002006] = { "还没开放，再往前走走。", "Not open yet. Play on a little." },
  [10002011] = { "{0}级开放，再练一练。", "Opens at level {0}." },
  [10002012] = { "赢下“{0}”后开放。", "Opens when you have won \"{0}\"." },
  [11521417] = { "赢下关卡、升了等级，就有新的玩法开放。\n每开放一样，都送来一份礼。错过的礼，在这里等你。", "New things open as you win levels and grow.\nEach brings a gift. A gift that you missed waits here." },
}
