-- The curves from which all numbers of the game grow.
local Balance = { lastLevel = 80 }

function Balance.round(value) return math.floor(value + 0.5) end

-- A ratio with few enough digits to be read.
function Balance.ratio(value) return Balance.round(value * 10000) / 10000 end

-- What a unit gains by its own level.
function Balance.growth(level) return 1 + 0.12 * (level - 1) + 0.004 * (level - 1) ^ 2 end

-- What foes gain: the same growth, plus as much as equipment and the rest add to our side, about 100 % at the last level.
function Balance.weight(level) return Balance.growth(level) * (1 + (level - 1) / 80) end

-- The constant of the armour factor; it grows like defence, so armour takes the same share at every level.
function Balance.armour(level) return Balance.round(50 * Balance.growth(level)) end

-- Skills rise a rank every ten levels, and each rank makes them 5 % larger.
function Balance.rank(level) return 1 + math.floor(level / 10) end
function Balance.rankSize(rank) return 1 + 0.05 * (rank - 1) end

-- The stars that a unit can take: five for a partner above the plain ones.
-- Every other star makes a unit a tenth stronger; the stars between bring its knack and improve it.
function Balance.starSize(star) return 0.1 * math.ceil(star / 2) end

function Balance.lastStar(unit) return unit.kind == "partner" and unit.quality > 1 and 5 or 0 end

-- The coins of one win against foes of a level.
function Balance.coins(foeLevel) return 100 + 20 * foeLevel end

-- The coins that raise an equipment slot from a level to the next.
function Balance.slotCost(level) return level * (level + 5) end

-- The base of our side at level 1.
Balance.base = { playerLife = 600, soldierLife = 250, attackMin = 18, attackMax = 26, attack = 22, defence = 10 }

return Balance
