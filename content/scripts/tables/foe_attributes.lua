-- A foe's numbers at a level. Its attack is drawn for each blow, a sixth around the mean.
local Balance = require "world.balance"
local Bestiary = require "world.bestiary"
local Danger = require "world.danger"
local Campaign = require "world.campaign"
local Gear = require "world.gear"
local Props = require "world.props"

local round = Balance.round

local foes = Campaign.perFoeLevel(function(id, foe, level)
  local weight, ofLife, ofAttack = Balance.weight(level) * Gear.tempered(level), Danger.keptUp(foe.plan, level)
  local life, attack = round(foe.life * weight * ofLife), foe.attack * weight * ofAttack
  local defence = round(foe.role.defence * Balance.growth(level))
  return {
    Id = id, Level = level, Hp = life, AtMin = round(attack * 5 / 6), AtMax = round(attack * 7 / 6) + 1,
    Df = defence, DefAdd = Danger.guardOf(foe.plan), DefAttr = Balance.armour(level), CriAdd = 0.5, ParryPower = 0.5,
    [Bestiary.weakness[foe.family]] = -0.2,
    ResTime = foe.role == Bestiary.roles.u and foe.plan.leader and foe.plan.returns or 0,
    MoveSpeed = 200, SeeDistance = 1000, AlertDistance = 200, GodRunRate = 1, AttackRunRate = 1, DodgeRunRate = 1, AttackBackRate = 1,
    power = round(2 * attack + life / 10 + defence), energyWeight = 1,
  }
end)

return Props.join(foes, true, function(id, prop, level)
  local life, attack = (prop.life or 1) * Balance.weight(level), (prop.attack or 0) * Balance.weight(level)
  return {
    Id = id, Level = level, Hp = round(life), AtMin = round(attack * 5 / 6), AtMax = round(attack * 7 / 6) + 1,
    DefAttr = Balance.armour(level), SeeDistance = 2000,
  }
end)
