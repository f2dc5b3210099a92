-- What Yuanxiao says at home in English, whatever the language of the game.
return {
  [260901] = { "有人在家吗？没谁在家！", "Is anybody home? Nobody is!" },
}
