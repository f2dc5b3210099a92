-- The page for a lost connection, and what is said when a login is refused.
return {
  [720001] = { "您的账号已在另一台设备上登录。", "Your account is open on another device." },
  [720002] = { "您已与服务器失去连接,请重新登录。", "The connection was lost. Please log in." },
  [720003] = { "正在尝试与服务器恢复连接\n{0}S后再次尝试重连", "Calling the server…\nNext try in {0} s" },
  [720004] = { "鼓点等着你。线一通，就接着打。", "The beat is waiting. Once the line is back, you can play on." },
  [720005] = { "元宵还在喊人。灯一亮，就接着演。", "Yuanxiao is still calling. Once the lamp is lit, the play can go on." },
  [720006] = { "这一仗没能留住，再来一次吧。", "That fight could not be saved. Try it once more." },
  [720010] = { "那一场没等到你回来，已经结束了。", "That fight ended before you came back." },
  [720007] = { "密码错了太多次。歇一会儿再试。", "Too many wrong passwords. Rest a while, then try again." },
  [720009] = { "对手还在台上，等你十五秒。", "Your rival is still on stage, and will wait 15 seconds for you." },
  [720008] = { "跟服务器的线断了。", "The line to the server is down." },
}
