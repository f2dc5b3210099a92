return {
  [11410007] = { "还能留 {0} 天 {1} 小时", "{0} d {1} h left" },
  [11410008] = { "把看完、领完的信都删掉吗？", "Delete all mail you've read and emptied?" },
  [11410009] = { "把信里的东西都领出来吗？", "Claim everything in your mail?" },
  [11410010] = { "没有可以删的信。", "There is no mail to delete." },
  [11410011] = { "没有可以领的东西。", "There is nothing to claim." },
  [11410012] = { "这封信过期了。", "This letter has expired." },
  [11410013] = { "这封信领过了。", "You've already emptied this letter." },
  [11410014] = { "信里的东西已经领过了。", "You've already claimed these." },
  [11410015] = { "这封信已经不在了。", "That letter is gone." },
  [11410016] = { "背包满了，先腾点地方。", "Your bag is full. Make some room first." },
}
