namespace Lantern.Server;

/// <summary>The numbers are those of the states that the client reports.</summary>
internal enum Stance { None, Move = 1, Attack = 4, Skill = 6, Dodge = 14, Defend = 17, Break = 18 }

/// <summary>Everything that strikes or is struck in a fight: a unit of an army, its leader, a tower or weather.</summary>
internal sealed class Combatant : IFighter
{
    private readonly Bout _bout;
    private readonly List<HeldBuff> _buffs = [];
    private readonly Dictionary<object, Pace> _paces = [];

    /// <param name="numbers">Its attribute row.</param>
    public Combatant(Bout bout, Side side, Figure figure, TableRow numbers)
    {
        (_bout, Side, Figure, Numbers) = (bout, side, figure, numbers);
        Vitals = new Life(this);
    }

    public Side Side { get; }
    public Figure Figure { get; }
    public Vitals Vitals { get; }
    public TableRow Numbers { get; }

    /// <summary>The attribute row that supplies what a soldier's own row lacks.</summary>
    public TableRow? Master { get; init; }

    public float ArmourConstant => (float)Numbers.Number("DefAttr");
    public bool IsFallen { get; private set; }
    public (Stance Kind, double Until) Posture { get; set; }
    public int Level => Vitals.Traits.Level;
    public int? Vocation => (int)Figure.Number("ROLE_PROFESSION");
    public IReadOnlyList<IBuff> Buffs => _buffs;
    public IReadOnlyList<HeldBuff> Held => _buffs;

    /// <summary>A leader's life is its lanterns, and nothing strikes weather.</summary>
    public bool CanBeStruck => !IsFallen && Figure.Kind is not (UnitKind.Player or UnitKind.Npc);

    // The buffs that hold their unit. The unit can be hurt unless all of them protect it.
    private IEnumerable<HeldBuff> Controls => _buffs.Where(buff =>
        (BufferEnum.BufferType)buff.Row.Type is BufferEnum.BufferType.Control or BufferEnum.BufferType.IceAttribute
            or BufferEnum.BufferType.Invincibility);

    public bool IsUntouchable => Controls.Any() && Controls.All(buff => buff.Has(EffectEnum.EffectType.InvalidAttack));

    /// <summary>Dazed or frozen: it neither strikes nor answers.</summary>
    public bool IsHeld =>
        Controls.Any(buff => buff.Has(EffectEnum.EffectType.CannotCommonAttack) || buff.Has(EffectEnum.EffectType.Frozen));

    public Stance StanceNow => _bout.Clock > Posture.Until ? Stance.None : Posture.Kind == Stance.Skill ? Stance.Attack : Posture.Kind;

    /// <summary>Takes its numbers from its figure.</summary>
    public void Measure()
    {
        var traits = new LiveTraits(_bout) { DefAttr = ArmourConstant };
        traits.Read(Figure.Number, Master == null ? null : column => (float)Master.Number(column));
        (Vitals.Traits, Vitals.maxLife) = (traits, traits.Hp);
    }

    public void GetUp() => IsFallen = false;

    /// <summary>Whether it may do something again that it may do only once in so many seconds.</summary>
    public bool IsInTime(object what, double seconds)
    {
        if (!_paces.TryGetValue(what, out var pace)) _paces[what] = pace = new Pace();
        return pace.TryTake(_bout.Clock, seconds);
    }

    /// <summary>Gives it a buff, or refreshes the one that it has; false when it refuses.</summary>
    public bool Take(int buffId, Combatant? giver)
    {
        var row = _bout.Rules.Buff(buffId);
        Piles.Refreshed(_buffs, buffId)?.Refresh();
        if (!Piles.Admits(_buffs, row)) return false;
        if (Piles.Fills(_buffs, row) is > 0 and var full) Take(full, giver);

        var buff = new HeldBuff(_bout, row, this, giver);
        buff.Begin();
        _buffs.Add(buff);
        _bout.Tell(this, row.Id, BuffNews.Added);
        if (((IBuff)buff).IsExecuted && row.getEndFlag(BufferEnum.BuffEndType.ActiveEnd)) End(buff, giver);
        foreach (var washed in Piles.Washed(_buffs, buff, _bout.Chance.Next)) End(washed, giver);
        return true;
    }

    public void End(IBuff buff, IFighter? by)
    {
        if (!_buffs.Remove((HeldBuff)buff)) return;
        foreach (var next in by == null ? [] : buff.Row.FollowUps) Take(next, (Combatant?)by);
        ((HeldBuff)buff).Stop();
        _bout.Tell(this, buff.Row.Id, BuffNews.Removed);
    }

    /// <summary>Sets off the buffs that have waited for so many blows, by their holder or by their giver.</summary>
    public void CountUp(Combatant? struckBy = null)
    {
        foreach (var buff in _buffs.Where(buff => !buff.Effects[0].isExcuteEffect && IsDue(buff)).ToList()) buff.Act();

        bool IsDue(HeldBuff buff) => buff.Trigger switch
        {
            BufferEnum.BufferSubType.AttackCountTrigger => struckBy == null && buff.HitsMade >= buff.Row.buffActionTimes,
            BufferEnum.BufferSubType.AttackedCountTrigger =>
                struckBy != null && buff.Giver == struckBy && buff.HitsTaken >= buff.Row.buffActionTimes,
            _ => false,
        };
    }

    /// <summary>Lets its buffs tick and end, up to now.</summary>
    public void Advance()
    {
        foreach (var buff in _buffs.ToList()) buff.Advance();
    }

    // A buff of revival ends when its holder falls. What follows it may give the life back before the fall counts.
    private bool Falls()
    {
        if (IsFallen) return true;
        IsFallen = true;
        if (_buffs.Find(buff => buff.Row.Type == (int)BufferEnum.BufferType.ReLive) is { } revival) End(revival, revival.Giver ?? this);
        if (!IsFallen) return false;
        foreach (var buff in _buffs.ToList()) End(buff, null);
        _bout.OnFall(this);
        return true;
    }

    private sealed class Life(Combatant owner) : Vitals
    {
        protected override bool Changed()
        {
            var fell = Traits.Hp <= 0 && owner.Falls();
            if (!owner.CanBeStruck && !fell) return fell;
            owner.Figure["ROLE_MAX_HP"] = (int)maxLife;
            owner.Figure["ROLE_HP"] = (int)Math.Ceiling(Traits.Hp);
            return fell;
        }
    }

    private sealed class LiveTraits(Bout bout) : Traits
    {
        protected override Limits Limits => bout.Rules.Limits;

        protected override int Draw(int from, int below) => bout.Chance.Next(from, below);
    }
}
