-- How an army defends its rank while its drummer is away. "roleAI" names a tree in templates/battle/relayed.
return require("text").rows("defence_strategies", {
  { id = 1, icon = "steady", roleAI = "RobotRival",
    say = { name = { "稳扎稳打", "Steady" }, description = { "一半进攻，其余防御和破防。", "Attacks half the time, otherwise defends or breaks." } } },
  { id = 2, icon = "all-out", roleAI = "RivalAllOut",
    say = { name = { "全力进攻", "All Out" }, description = { "每个口令都是进攻。", "Every command is an attack." } } },
  { id = 3, icon = "wall", roleAI = "RivalWall",
    say = { name = { "铜墙铁壁", "The Wall" }, description = { "防一下，打一下，等对手累了再说。", "Defends, strikes, and waits for you to tire." } } },
  { id = 4, icon = "ambush", roleAI = "RivalAmbush",
    say = { name = { "出其不意", "Surprise" }, description = { "先破防，紧接着进攻。", "Breaks your guard, then attacks at once." } } },
})
