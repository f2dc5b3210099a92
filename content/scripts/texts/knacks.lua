return {
  [330001] = { "{0} 星学会", "from star {0}" },
  [330002] = { "{0} 级学会", "from level {0}" },
  [330003] = { "绝活", "Knack" },
  [330004] = { "{0}件：{1}", "{0} pieces: {1}" },
  [330005] = { "有空位时，{0}也上台", "{0} comes along while a place is free" },
}
