return {
  [79998] = { "听|说|读", "Listen|Speak|Read" },
}
