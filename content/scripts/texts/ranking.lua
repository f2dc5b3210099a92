return {
  [9057] = { "还没有戏班", "No guild yet" },
  [9070] = { "达成时间", "Reached on" },
  [270001] = { "排行|名字|积分|你还没有上榜", "Rank|Name|Points|You are not on this board yet" },
}
