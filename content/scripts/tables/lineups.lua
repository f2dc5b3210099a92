-- Line-ups that a level can lend to the player (its "squadId").
return {
  { id = 1, LinkHero = "3011,3022", HeroLv = 1, HeroStar = 2002,
    ActionSkills = "-1|0,3011|301104,3022|302204", PassiveSkills = "3011|301106" },
}
