-- The numbers and skills of our units at each level, before stars and equipment. Partners cannot be hit.
local Balance = require "world.balance"
local Cast = require "world.cast"
local Moves = require "world.moves"
local Store = require "store"

local base, round = Balance.base, Balance.round
local ATTACKER, DEFENDER, BREAKER = 1, 2, 3
local returns = { soldier = 10, helper = 15 } -- seconds

return Store.steps(Cast.everybody, 1000, 1, Balance.lastLevel, function(unit, level)
  local size = Balance.growth(level) * (0.95 + 0.05 * unit.quality)
  local player = unit.kind == "player"
  local share = unit.share or 1
  local life, attack = round((player and base.playerLife or base.soldierLife) * size * share), round(base.attack * size * share)
  -- Partners of the third quality and up sometimes stop the fight for an extra turn, the rarest most often.
  local encore = unit.kind == "partner" and unit.quality >= 3
  -- Each of the player's basic attributes gains a point every third level, not all at the same one.
  local function basic(turn) return player and math.floor((level + turn - 1) / 3) or nil end
  return {
    strength = basic(2), stamina = basic(2), spirit = basic(1), agile = basic(1), fortunate = basic(0),
    level = level, Exp = 50 * (level - 1), Hp = life, maxHp = life, HpRegen = unit.mends and math.ceil(life / 1000) or nil,
    at = attack, At = attack,
    AtMin = round(base.attackMin * size * share), AtMax = round(base.attackMax * size * share),
    df = round(base.defence * size), DefAttr = Balance.armour(level), criAdd = 0.5, parryPower = 0.5,
    -- Dodging and walking back are quick enough to end within one bar.
    moveSpeed = 200, godRunRate = 1.3, attackRunRate = unit.runs and 2 or 1, dodgeRunRate = 3, attackBackRate = 2,
    -- How far a blow throws units in a duel. A defended blow throws its striker back. Each vocation is best at its own.
    attackHealRate = unit.vocation == ATTACKER and 0.2 or 0, breakDamageRate = unit.vocation == BREAKER and 1.8 or 1.5,
    defenceDamageRate = unit.vocation == DEFENDER and 0.3 or 0.5, returnDamageRate = unit.vocation == DEFENDER and 0.7 or 0.5,
    ResTime = returns[unit.kind] or 0, SummonDeadDeductHp = (player or unit.kind == "soldier") and 0.05 or 0,
    AtFactor = unit.share, HpFactor = unit.share, DfFactor = unit.share and 1,
    ExtraTurnMinTime = encore and 30 - 3 * unit.quality or 0, ExtraTurnMaxTime = encore and 36 - 3 * unit.quality or 0,
    DoubleRate = encore and 0.05 * unit.quality or 0,
    skills = table.concat(Moves.of(unit, level), ","),
    server_activeSkill = Moves.id(unit, level, "card"), server_bigSkill = player and Moves.id(unit, level, "ultimate") or 0,
    server_feverSkills = Moves.feverOf(unit, level),
  }
end)
