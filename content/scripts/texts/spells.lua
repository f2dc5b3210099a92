return {
  [90100] = { "先学会它下面的咒语。", "Learn the spells below it first." },
  [90101] = { "元宵还没学到这儿。点一下图标，看看差什么。", "Yuanxiao is not ready. Tap the icons to see why." },
  [90102] = { "鼓谱不够。赢一场，连击一次不断，宝箱里就有。", "Not enough Drum Scores. Win with an unbroken combo to find some." },
}
