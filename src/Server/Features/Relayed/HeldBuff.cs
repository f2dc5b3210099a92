namespace Lantern.Server;

/// <summary>A buff that a combatant holds.</summary>
internal sealed class HeldBuff(Bout bout, BuffRow row, Combatant holder, Combatant? giver) : IBuff
{
    // The last tick of damage over time still counts when the buff ends. With all other buffs, a tick due at the end is lost.
    private const double LastTickGrace = 0.1, Instant = 0.001;

    private readonly List<LiveEffect> _effects = [];
    private double _endsAt = double.PositiveInfinity;

    public BuffRow Row => row;
    public IReadOnlyList<Effect> Effects => _effects;
    public IFighter? Giver => giver;
    public float Shield { get; set; }
    public float EndsAt => (float)_endsAt;
    public int HitsMade { get; set; }
    public int HitsTaken { get; set; }

    public BufferEnum.BufferSubType Trigger => (BufferEnum.BufferSubType)row.SubType;

    public bool Has(EffectEnum.EffectType kind) => _effects.Exists(effect => effect.Row?.Type == (int)kind);

    public void Begin()
    {
        foreach (var each in bout.Rules.EffectsOf(row))
        {
            var effect = new LiveEffect(bout, each)
            {
                Buff = this, Holder = holder, Giver = giver, Vitals = holder.Vitals, enemyLevel = giver?.Level ?? 0,
            };
            _effects.Add(effect);
        }
        if (Trigger is not (BufferEnum.BufferSubType.AttackedCountTrigger or BufferEnum.BufferSubType.AttackCountTrigger)) Act();
        Restart();
    }

    /// <summary>Lets its effects take hold; those of some buffs wait until enough blows have been struck.</summary>
    public void Act() => _effects.ForEach(effect => effect.AddEffect());

    /// <summary>A second copy was given, so the buff begins anew.</summary>
    public void Refresh()
    {
        foreach (var takesBack in new[] { true, false })
            foreach (var effect in _effects) effect.excuteEffect(takesBack);
        Restart();
    }

    public void Restart()
    {
        var (seconds, isDot) = (row.getTime() / 1000.0, row.Type == (int)BufferEnum.BufferType.DOT);
        if (seconds > 0 && row.getEndFlag(BufferEnum.BuffEndType.BuffTimeEnd)) _endsAt = bout.Clock + seconds + (isDot ? LastTickGrace : 0);
    }

    public void Advance()
    {
        foreach (var effect in _effects.ToList()) effect.Advance(Math.Min(bout.Clock, _endsAt - Instant));
        if (bout.Clock >= _endsAt) holder.End(this, giver);
    }

    public void Stop()
    {
        foreach (var effect in _effects) effect.RemoveEffect();
        _effects.ForEach(effect => effect.Dispose());
    }
}

/// <summary>An effect whose ticks come as the fight advances.</summary>
internal sealed class LiveEffect(Bout bout, EffectRow row) : Effect(row)
{
    private readonly List<Ticks> _ticks = [];

    /// <summary>Lets all ticks come that are due by then.</summary>
    public void Advance(double until)
    {
        foreach (var series in _ticks.ToList())
        {
            for (; series.Left != 0 && series.NextAt <= until; series.NextAt += series.Interval)
            {
                series.Left--;
                OnTick(series.Beat, series.Amount);
            }
        }
        _ticks.RemoveAll(series => series.Left == 0);
    }

    public override void Dispose()
    {
        _ticks.Clear();
        base.Dispose();
    }

    // A count of 0 goes on for as long as the effect lasts.
    protected override void AddTicks(Beat beat, float interval, int count, float amount) =>
        _ticks.Add(new Ticks(beat, interval, amount) { NextAt = bout.Clock + interval, Left = count == 0 ? -1 : count });

    protected override void StopTicks(Beat beat) => _ticks.RemoveAll(series => series.Beat == beat);

    protected override Outcome BuffHit(IFighter from, IFighter to, float coefficient, Strike? cause, float attack = -1)
    {
        var strike = new Strike(cause?.Skill ?? 0, Buff?.Row.Id ?? 0, Row!.AbnormalDamageBool > 0, new DamageTypes(Row.AttackDamageType));
        return Blow.Resolve(from, to, coefficient, strike, bout.Chance.NextSingle, attack);
    }

    private sealed record Ticks(Beat Beat, float Interval, float Amount)
    {
        public double NextAt { get; set; }
        public int Left { get; set; }
    }
}
