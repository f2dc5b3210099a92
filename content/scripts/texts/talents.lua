return {
  [110001] = { "需要等级 ", "Needs level " },
  [110002] = { "攻击的手艺，让全队出手更重。\n点一门手艺看看。", "Talents of attack make the whole army strike harder.\nTap a talent to see it." },
  [110003] = { "一次只能学一门手艺。", "One talent at a time." },
  [110004] = { "要花 {0} 吗？", "Spend {0}?" },
  [110005] = { "防御的手艺，让全队站得更稳。\n点一门手艺看看。", "Talents of defence keep the whole army on its feet.\nTap a talent to see it." },
  [110006] = { "帮手的手艺，每趟都多带点回来。\n点一门手艺看看。", "Helping talents bring a little more home.\nTap a talent to see it." },
}
