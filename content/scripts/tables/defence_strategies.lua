-- How an army defends its rank while its drummer is away.
return {
  { id = 1, name = "全力进攻", description = "每个口令都是攻击。", icon = "all-out" },
  { id = 2, name = "稳扎稳打", description = "攻击和防御轮着来。", icon = "steady" },
  { id = 3, name = "铜墙铁壁", description = "多防御，等对手累了再说。", icon = "wall" },
  { id = 4, name = "出其不意", description = "先闪避，再破防。", icon = "ambush" },
}
