-- What Yuanxiao says at home in English, whatever the language of the game.
return {
  [260901] = { "有人在家吗？没谁在家！", "Is anybody home? Nobody is!" },
  -- His answers to the commands.
  [900020] = { "我坐好了。轮到你了。", "I'm sitting. Your turn." },
  [900021] = { "我跳得比沙发高。", "I can jump over the sofa." },
  [900022] = { "一，二，三，尾巴！", "One, two, three, tail!" },
  [900023] = { "你好！你带吃的了吗？", "Hello! Did you bring food?" },
  [900024] = { "晚安。包子也晚安。", "Good night. Good night, bun." },
  [900025] = { "我没睡，我在听。", "I wasn't asleep. I was listening." },
}
