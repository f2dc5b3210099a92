-- The kinds of skills, as the client knows them, with what makes each of them act.
return {
  active = 1, -- its card's turn, or a command
  passive = 2, -- the start of the fight
  ultimate = 4,
  breach = 5,
  defend = 6,
  change = 7, -- its owner comes to stand in front
  gift = 9, -- when the tree of its look says so; it gives its buffs without a blow
  moved = 10, -- its owner gets another place
  forward = 19, -- as "change", for knacks
  mapRing = 25, -- a captain's, on the map; each guard that has been beaten removes a buff
  fightRing = 26, -- the same in its fight
  blow = 27, -- when the tree of its look says so; it strikes
}
