-- Every skill as a "move". The tables skills, buffs and effects are made from these.
-- A skill's id is its owner's model × 100 + 10 × (rank − 1) + slot.
--   name, kind (the skill type), icon, look (its template Skill_<look>@01), element, rank, fever, weather
--   blow:    the factor on the attack      at: whom it strikes, one of the aims in tables/skills.lua (the front)
--   count:   how many it strikes at once   reach: from how near (from anywhere)
--   seconds: until it is ready again
--   gift:    what it gives (world/gifts.lua)   more: further gifts, as buffs of their own, for the same receivers
--   spreads: which units around the struck one get its gifts too, one of the areas in tables/skills.lua; range: how far or how many
--   jumps:   the chance that gifts which are "jumping" do so
--   sound:   what its template does not bring, as "OnePart,clip,seconds"
--   about:   the description, where world/wording.lua does not make it from all this
--   hits:    the look that it is told by, where it has another      columns: any other columns of its row
local Balance = require "world.balance"
local Bestiary = require "world.bestiary"
local Cast = require "world.cast"
local kinds = require "world.kinds"
local Knacks = require "world.knacks"
local Props = require "world.props"
local Souls = require "world.souls"
local Ultimates = require "world.ultimates"
local Wording = require "world.wording"
local gift = require "world.gifts"

local Moves = { lastRank = Balance.rank(Balance.lastLevel) }

Moves.slot = { attack = 1, defend = 2, breach = 3, card = 4, fever = 5, passive = 6, change = 7, ultimate = 8, feverBreach = 9 }

-- What the three drum commands give, by vocation.
local byAttack = { "critical", "lifeShield", "weaken", "heal" }
local byDefend = { "dodge", "shield", "protection", "regrow" }
local byBreach = { "damage", "lifeShield", "weaken", "slow" }

local WHEN_IT_LANDS = 6 -- the kind of buff that a blow hands out only as it hits
local BREACH_BLOW = 0.6 -- lighter than an attack, but armour and protection do not count
local BREACH_OPENS = 8 / 3 -- how much protection it removes, in parts of the usual gift: all that foes wear (world/danger.lua)
local DEFEND_SHIELD = 2 -- for everybody: half of a great blow
local CARD_HELP = 0.5 -- how much cards heal and shield, compared to a command
local PAIR_SHARE = 0.6 -- of a card's blow, for each of the two that it strikes
local ULTIMATE_BLOW = 24 -- half as much again as a whole army deals in the three bars that an ultimate takes
local ARMS_LENGTH = 120 -- a unit that "runs" does not need to when the foe is nearer than this
local cardSeconds = { 2.5, 3.5, 4, 5, 6 } -- by quality; a card's blow is its seconds ÷ 3
local elements = { [0] = "plain", "fire", "plain", "ice", "thunder" } -- by race
local ultimates = { -- by race
  { look = "ultimate_sun", weather = "sun", icon = "ultimate-lantern" },
  { look = "ultimate_snow", weather = "snow", icon = "ultimate-mountain" },
  { look = "ultimate_rain", weather = "rain", icon = "ultimate-dragon" },
  { look = "ultimate_thunder", weather = "thunder", icon = "ultimate-phoenix" },
}
local blowIcons = {
  strike_slash = "strike", strike_pierce = "thrust", strike_blunt = "hammer", strike_ride = "charge",
  strike_claw = "claws", strike_bite = "claws", shot_arrow = "arrow", shot_fireball = "fire-ball", shot_ice = "ice-lance",
  shot_wave = "drum-wave", shot_gust = "storm-eye", shot_tea = "tea",
}
local cardIcons = {
  critical = "focus", criticalDamage = "last-blow", damage = "courage", attack = "war-song", dizzy = "hammer", frozen = "frost-ring",
  burn = "fire-rain", heal = "heal", regrow = "spring", revive = "revive", shield = "bubble", lifeShield = "iron-bell", ready = "haste",
}
local passiveIcons = {
  parry = "parry", critical = "keen-eye", criticalDamage = "last-blow", protection = "thick-hide", damage = "thirst", attack = "courage",
  healing = "second-wind", shields = "bubble", dodge = "sidestep", recovery = "quick-hands",
  ownCard = "double-strike", parryPower = "parry", fire = "fire-blade", thunder = "bolt", captains = "last-blow", prick = "thorns",
}

local function blowIcon(blow) return blowIcons[blow] or "dart" end

local function feverLook(unit) return unit.blow:find("^shot") and "fever_shot" or "fever" end

-- Help for the whole army is half as large.
local function forAll(name, size)
  local whole = gift(name, size)
  return whole.on == "foe" and whole or gift(name, size / 2, { on = "all" })
end

-- In a level partners strike with the drummer's strength. A gift to the partner itself must reach that
-- strength, so it goes to the whole army.
local function forItself(unit, name, size)
  local whole = gift(name, size)
  return unit.kind == "partner" and whole.on == "self" and gift(name, size / 2, { on = "strength" }) or whole
end

-- A passive is half as large and works on the player, unless it is a soldier's or a helper's.
local function passive(name, keeps, size, on)
  return { name = name, kind = kinds.passive, icon = passiveIcons[keeps], gift = gift(keeps, size / 2, { on = on, seconds = false }) }
end

-- One function for each slot; "size" is that of the rank.
local own = {}

function own.attack(unit, size)
  return { name = unit.attack, kind = kinds.active, icon = blowIcon(unit.blow), look = unit.blow, blow = size, at = unit.aims,
    reach = unit.runs and ARMS_LENGTH, columns = { SkillRunDistance = unit.runs },
    gift = forItself(unit, byAttack[unit.vocation], size / 3) }
end

-- The player is in every army, so the player's own answers must make Defend and Break worth a bar, whatever units are with him.
function own.defend(unit, size)
  local given = unit.kind == "player" and gift("lifeShield", DEFEND_SHIELD * size, { on = "all" }) or forAll(byDefend[unit.vocation], size)
  return { name = unit.defend, kind = kinds.defend, icon = "guard", gift = given }
end

function own.breach(unit, size)
  local given = unit.kind == "player" and gift("weaken", BREACH_OPENS * size, { seconds = 6 })
    or forItself(unit, byBreach[unit.vocation], size)
  return { name = unit.breach, kind = kinds.breach, icon = "break-guard", look = "break", blow = BREACH_BLOW * size, at = "armoured",
    gift = given, spreads = unit.kind == "player" and "all" or nil }
end

function own.card(unit, size, rank)
  if unit.kind == "player" then
    return { name = { "鼓点剑", "Drumbeat Blade" }, kind = kinds.active, icon = "double-strike", look = unit.blow, seconds = 3, blow = size }
  end
  local seconds = cardSeconds[unit.quality]
  local helps = unit.gives == "heal" or unit.gives == "regrow" or unit.gives:find("hield")
  local move = { name = unit.special, kind = kinds.active, icon = cardIcons[unit.gives], look = unit.blow, seconds = seconds,
    blow = size * seconds / 3, at = unit.aims, gift = forItself(unit, unit.gives, helps and CARD_HELP * size or size),
    columns = { SummonsID = unit.brings and ("%d|%d"):format(unit.brings, 10 * rank - 9) } }
  for key, value in pairs(unit.card or {}) do move[key] = value end
  if rank >= (unit.pairFrom or math.huge) then move.at, move.blow = "pair", PAIR_SHARE * move.blow end
  move.gift.on, move.gift.tells = unit.helps or move.gift.on, unit.tells
  if unit.heard then move.gift.buff = WHEN_IT_LANDS end
  return move
end

function own.fever(unit, size)
  return { name = unit.fever, kind = kinds.active, fever = true, icon = "whirl", look = feverLook(unit), hits = unit.blow,
    blow = 1.6 * size, at = unit.aims, gift = forItself(unit, unit.gives, size / 2) }
end

function own.feverBreach(unit, size)
  local move = own.breach(unit, size)
  move.fever, move.blow, move.icon = true, 1.6 * move.blow, "crack"
  return move
end

-- A rank adds a tenth to it, and at least one whole percent, as less would not show on its card.
function own.passive(unit, _, rank)
  local whole = gift(unit.keeps, 1).size
  local first = 100 * whole / 2
  local percent = Balance.round(first + (rank - 1) * math.max(first / 10, 1))
  return passive(unit.passive, unit.keeps, 2 * percent / 100 / whole,
    (unit.kind == "soldier" or unit.kind == "helper") and "self" or "player")
end

function own.change(unit, size)
  if unit.kind == "player" then return nil end
  return { name = { "换我来", "My Turn" }, kind = kinds.change, icon = "swap-places", gift = gift("lifeShield", 1.5 * size) }
end

function own.ultimate(unit, size)
  if unit.kind ~= "player" then return nil end
  local ultimate, given = ultimates[unit.race], forAll(unit.gives, size)
  return { name = unit.special, kind = kinds.ultimate, icon = ultimate.icon, look = ultimate.look, blow = ULTIMATE_BLOW * size, at = "all",
    weather = ultimate.weather, gift = given, about = Wording.ofUltimate(unit.roars, ULTIMATE_BLOW * size, given) }
end

-- The ultimate of world/ultimates.lua that a model names.
local function wonUltimate(model, n)
  local rank = math.floor(n / 10) + 1
  for _, ultimate in ipairs(Ultimates) do
    if ultimate.id == model and n % 10 == Moves.slot.ultimate and rank <= Moves.lastRank then
      local move = { kind = kinds.ultimate, at = ultimate.at or "all", blow = ultimate.blow * Balance.rankSize(rank), rank = rank }
      if ultimate.gift then move.gift = gift.finish(setmetatable({}, { __index = ultimate.gift }), "") end
      move.about = Wording.ofUltimate(ultimate.roars, move.blow, move.gift)
      return setmetatable(move, { __index = ultimate })
    end
  end
end

-- The switches of a blow: physical, fire, ice, lightning, dark, armour, protection.
local switches = { plain = "1,0,0,0,0", fire = "0,1,0,0,0", ice = "0,0,1,0,0", thunder = "0,0,0,1,0" }
function Moves.damageType(element, passesGuard) return switches[element or "plain"] .. (passesGuard and ",0,0" or ",1,1") end

local slotNames = {}
for name, slot in pairs(Moves.slot) do slotNames[slot] = name end

local function ownMove(unit, n)
  local rank, make = math.floor(n / 10) + 1, own[slotNames[n % 10] or ""]
  local move = make and rank <= Moves.lastRank and make(unit, Balance.rankSize(rank), rank)
  if not move then return nil end
  move.rank, move.element = rank, elements[unit.race]
  return move
end

-- What the minds of foes ask for by name beside the usual blow: one from near, a guard and a break.
local ofMinds = {}

ofMinds[7] = function(kind)
  return { name = kind.name, kind = kinds.active, icon = blowIcon(kind.blow), look = kind.blow, blow = 1, reach = 90 }
end

ofMinds[8] = function()
  return { name = { "挡一下", "Guard" }, kind = kinds.defend, icon = "guard", gift = gift("lifeShield", 1 / 2, { on = "self", seconds = 4 }) }
end

ofMinds[9] = function()
  return { name = { "砸开", "Break Through" }, kind = kinds.breach, icon = "break-guard", look = "break", blow = 0.8 }
end

local function greatBlow(model, blow, seconds)
  return { name = { "震台一击", "Great Blow" }, kind = kinds.active, icon = "thunder-drum", look = "great_blow", at = "all", blow = blow,
    seconds = seconds, sound = ("OnePart,%s,4"):format(Bestiary.thunder[math.floor(model / 10) % 10]) }
end

-- The usual blow of a foe, in slot 1. The last digit of a model that is no boss tells its role.
local function foeMove(model, slot)
  local kind = Bestiary.kindOf(model)
  if not kind then return nil end
  local isSkillUnit = model == kind.model + Bestiary.skillUnit
  if slot > Bestiary.firstGreat then
    return greatBlow(kind.model, (slot - Bestiary.firstGreat) / 4, isSkillUnit and Bestiary.roles["+e"].every)
  end
  if slot > 1 then return ofMinds[slot] and ofMinds[slot](kind) end
  local roles, digit = Bestiary.roles, kind.model < 5100 and kind.model % 10
  if isSkillUnit then
    if digit == roles.E.model then
      return greatBlow(kind.model, 2.5, roles["+e"].every)
    elseif digit == roles.s.model then
      return { name = { "护场", "Guard the Star" }, kind = kinds.active, icon = "shield-wall", seconds = roles["+s"].every,
        gift = gift("lifeShield", 5 / 12, { on = "master", seconds = roles["+s"].every }) }
    end
    return nil
  end
  local letter = "C"
  if model == kind.model and digit then
    letter = Bestiary.letters[digit] or error(("world/bestiary.lua: no role has the last digit of model %d"):format(model), 0)
  end
  local move = { name = kind.name, kind = kinds.active, icon = blowIcon(kind.blow), look = kind.blow, blow = 1,
    seconds = roles[letter].every }
  move.at = letter == "t" and "back" or model == kind.model and kind.at or nil
  if letter == "h" then move.gift = gift("heal", 1) end
  if letter == "C" and digit == roles.s.model then move.gift = gift("protection", 2, { on = "self" }) end
  if letter == "s" then move.gift = gift("protection", 1 / 2, { on = "all" }) end
  return move
end

-- Lists a sword's card at each of its levels, since the effect knows skills by their ids.
local function nameCards(weapon, given)
  local share = given.parameters
  given.further = {}
  for level = 1, Souls.lastSkillLevel do
    local parameters = ("%d,%s"):format(Souls.skillId(weapon, 2, level), share)
    if level == 1 then given.parameters = parameters else given.further[level - 1] = { effect = given.effect, parameters = parameters } end
  end
end

-- A sword's best skill is a card. All other skills of soul weapons are passives of 1 % for each of their levels.
local function soulMove(weapon, slot, level)
  if slot < 1 or slot > 2 or level > Souls.lastSkillLevel then return nil end
  local keeps, move = weapon.keeps[slot], nil
  if keeps then
    local whole = gift(keeps, 1)
    move = passive(weapon.name, keeps, 2 * level * 0.01 * (whole.worth or 1) / whole.size, "player")
    if keeps == "ownCard" then nameCards(weapon, move.gift) end
  else
    move = { kind = kinds.active, look = weapon.blow, seconds = 3, blow = 1.1 + 0.15 * level,
      gift = gift(weapon.gives, 0.75 + 0.25 * level) }
  end
  move.gift.tells = Souls.lore[weapon[1]].tells[slot]
  move.name = slot == 1 and { "随身" .. weapon.name[1], weapon.name[2] .. " at Hand" } or weapon.name
  move.icon, move.rank = slot == 2 and weapon.icon or move.icon, level
  return move
end

-- Soul weapons are model 7001 up, heart spirits 8001 up; the slot of a spirit's skill is its quality.
local function keepsakeMove(model, n)
  local Things = require "world.things"
  local weapon, spirit = Things.soulWeapons[model - 7000], Things.spirits[model - 8000]
  if weapon then
    return soulMove(weapon, n % 10, math.floor(n / 10) + 1)
  elseif spirit and n >= (spirit.from or 1) and n <= 5 then
    return passive(spirit.name, spirit.keeps, 2 * n * (2 / 300) / gift(spirit.keeps, 1).size, "player")
  end
end

-- A changed blow is the foe's usual one with the changes of the knack.
local function changedBlow(model, knack)
  local move = foeMove(model, 1)
  for _, key in ipairs { "name", "icon", "about", "at", "spreads", "range", "look" } do move[key] = knack[key] or move[key] end
  if move.gift then move.more = { knack.gift } else move.gift = knack.gift end
  return move
end

function Moves.find(id)
  local knack = Knacks.find(id)
  local model, n = math.floor(id / 100), id % 100
  if knack then return knack.changes and changedBlow(model, knack) or knack end
  if Cast.byId[model] then return ownMove(Cast.byId[model], n) end
  if model > 1100 and model < 2000 then return wonUltimate(model, n) end
  if Props.byId[model] then return Props.byId[model].moves[n] end
  if model > 7000 then return keepsakeMove(model, n) end
  local move = foeMove(model, n)
  if move then move.isFoes = true end
  return move
end

function Moves.id(unit, level, slot) return (unit.like or unit.id) * 100 + 10 * (Balance.rank(level) - 1) + Moves.slot[slot] end

-- The ids of a unit's skills at a level, the plain attack first.
function Moves.of(unit, level)
  local ids = {}
  for _, slot in ipairs { "attack", "breach", "defend", "card", "fever", "feverBreach", "passive" } do
    ids[#ids + 1] = Moves.id(unit, level, slot)
  end
  ids[#ids + 1] = Moves.id(unit, level, unit.kind == "player" and "ultimate" or "change")
  return ids
end

function Moves.feverOf(unit, level) return Moves.id(unit, level, "fever") .. "," .. Moves.id(unit, level, "feverBreach") end

local function allIds()
  local ids = {}
  for line, id in ipairs(Knacks.ids()) do ids[line] = id end
  for _, unit in ipairs(Cast.all) do
    for n = 1, 10 * Moves.lastRank do ids[#ids + 1] = unit.id * 100 + n end
  end
  for _, ultimate in ipairs(Ultimates) do
    for n = 1, 10 * Moves.lastRank do ids[#ids + 1] = ultimate.id * 100 + n end
  end
  for _, kind in ipairs(Bestiary.kinds) do
    for _, added in ipairs { 0, Bestiary.captain, Bestiary.skillUnit } do ids[#ids + 1] = (kind.model + added) * 100 + 1 end
  end
  for _, id in ipairs(require("world.campaign").foeSkills()) do ids[#ids + 1] = id end
  for _, prop in ipairs(Props.all) do
    for _, id in ipairs(prop.skills) do ids[#ids + 1] = id end
  end
  for k = 1, 12 do
    for n = 1, 10 * Souls.lastSkillLevel do ids[#ids + 1] = (7000 + k) * 100 + n end
    for quality = 1, 5 do ids[#ids + 1] = (8000 + k) * 100 + quality end
  end
  return ids
end

-- The rule of a table with one row for each move.
function Moves.rule(make)
  return {
    ids = function()
      local ids = {}
      for _, id in ipairs(allIds()) do
        if Moves.find(id) then ids[#ids + 1] = id end
      end
      return ids
    end,
    make = function(id)
      local move = Moves.find(id)
      return move and make(id, move)
    end,
  }
end

-- The buffs of a move: those that it gives itself ("given"), and those that follow from their piles and ends. Each has an id, its gift, its
-- effects, and the ids of the buffs that follow it. The first buff and its first effect have the move's own id.
function Moves.buffs(id, move)
  local buffs, number = {}, -1
  local function newId()
    number = number + 1
    if number > 9 then error(("skill %d brings more than ten buffs and effects"):format(id), 0) end
    return number == 0 and id or id * 10 + number
  end
  local function add(gift, pile)
    local buff = { id = newId(), gift = gift, pile = pile }
    buff.effects = { { id = buff.id, effect = gift.effect, parameters = gift.parameters } }
    buffs[#buffs + 1] = buff
    for _, more in ipairs(gift.further) do
      table.insert(buff.effects, { id = newId(), effect = more.effect, parameters = more.parameters })
    end
    if gift.full then buff.full = add(gift.full, buff.id) end
    if gift.after == "itself" then buff.after = buff.id
    elseif gift.after == "first" then buff.after = id
    elseif gift.after then buff.after = add(gift.after) end
    return buff.id
  end
  for _, gift in ipairs { move.gift, table.unpack(move.more or {}) } do
    local place = #buffs + 1
    add(gift)
    buffs[place].given = true
  end
  return buffs
end

-- The rule of a table with a row for each thing that "list" answers for a buff of a move.
function Moves.buffRule(list, make)
  local FURTHER = 1000000 -- ids from here on stand behind a move's own
  local function each(moveId, visit)
    local move = Moves.find(moveId)
    for _, buff in ipairs(move and Moves.buffs(moveId, move) or {}) do
      for _, thing in ipairs(list(buff)) do visit(thing, buff, move) end
    end
  end
  return {
    ids = function()
      local ids = {}
      for _, moveId in ipairs(allIds()) do each(moveId, function(thing) ids[#ids + 1] = thing.id end) end
      return ids
    end,
    make = function(id)
      local row
      each(id >= FURTHER and math.floor(id / 10) or id, function(thing, buff, move)
        if thing.id == id then row = make(thing, buff, move) end
      end)
      return row
    end,
  }
end

return Moves
