return {
  [300000] = { "没有这场庙会。", "There is no such fair." },
  [300001] = { "庙会还没开始。", "The fair has not begun." },
  [300002] = { "庙会已经散了。", "The fair is over." },
  [300003] = { "还不能参加这场庙会。", "You can't join this fair yet." },
  [300004] = { "这份礼领过了。", "You have taken this gift." },
  [300011] = { "一把好剑", "A good sword" },
  [300012] = { "两张戏票", "Two tickets" },
  [300013] = { "一把宝石", "A handful of gems" },
  [300014] = { "蓝礼盒", "A blue gift" },
  [300015] = { "月光石", "Moonstones" },
  [300016] = { "三张戏票", "Three tickets" },
  [300017] = { "挑位伙伴", "Pick a partner" },
}
