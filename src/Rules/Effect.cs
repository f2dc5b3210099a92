using System.Globalization;
using static Lantern.Rules.EffectEnum;

namespace Lantern.Rules;

/// <summary>
/// One effect of a buff on its holder. What the kinds do is in the other files of this class. What they look like, and the clock of their
/// ticks, are left to the code that runs the fight.
/// </summary>
public abstract partial class Effect(EffectRow? row) : IDisposable
{
    /// <summary>What the effect added or multiplied by, so that exactly this is taken back.</summary>
    protected float _stored;

    protected bool _takingBack;

    /// <summary>What one tick does.</summary>
    protected enum Beat { Hurt, Heal, HurtAsHit, Strike }

    public bool isExcuteEffect { get; protected set; }

    public EffectRow? Row { get; protected set; } = row;

    /// <summary>The holder's live numbers. The effects of a passive skill have only these, and no <see cref="Holder"/>.</summary>
    public Vitals? Vitals { get; set; }

    public IFighter? Holder { get; set; }
    public IFighter? Giver { get; set; }
    public IBuff? Buff { get; set; }

    /// <summary>The giver's level.</summary>
    public int enemyLevel { get; set; }

    protected int Sign => _takingBack ? -1 : 1;

    protected string[] Parameters => (Row?.paraList ?? "").Split(',', StringSplitOptions.TrimEntries);

    public void AddEffect() => excuteEffect(false);

    /// <summary>Applies the effect, or takes it back.</summary>
    public void excuteEffect(bool isNeedRemove)
    {
        if (Row is not { } row)
        {
            Complain("Effect节点为空了，检查是否effect配置问题");
            return;
        }
        var kind = (EffectType)row.Type;
        _takingBack = isNeedRemove;
        try
        {
            if (Vitals is { Traits: not null } vitals)
            {
                ChangeAttribute(kind, vitals, vitals.Traits);
                ChangeState(kind, vitals);
                if (!isNeedRemove) Act(kind, vitals, vitals.Traits);
            }
            isExcuteEffect |= !isNeedRemove && Enum.IsDefined(kind);
        }
        catch (FormatException)
        {
            ComplainOfParameters(row);
        }
    }

    public void RemoveEffect()
    {
        if (!isExcuteEffect) return;
        excuteEffect(true);
        Dispose();
    }

    /// <summary>
    /// A value that grows with the level: base, then optionally level step, growth per step and cap, from <paramref name="index"/>
    /// on.
    /// </summary>
    public static float getAdd(IReadOnlyList<string> objects, int level, int index)
    {
        if (objects.Count <= index) return 0;
        var value = Read(objects[index]);
        if (objects.Count < index + 3) return value;
        var step = int.Parse(objects[index + 1], CultureInfo.InvariantCulture);
        var growth = Read(objects[index + 2]) * step switch { 0 => 0, 1 => level - 1, _ => level / step };
        if (objects.Count < index + 4 || growth == 0) return value + growth;
        var cap = Read(objects[index + 3]);
        return growth > 0 ? Math.Min(value + growth, cap) : Math.Max(value + growth, cap);
    }

    public virtual void Dispose()
    {
        Vitals?.RemoveSaver(Save);
        (Holder, Row, Vitals) = (null, null, null);
    }

    protected string Text(int index) => Parameters.ElementAtOrDefault(index) ?? "";

    protected float Number(int index) => Read(Text(index));

    protected int Whole(int index) => int.Parse(Text(index), CultureInfo.InvariantCulture);

    protected float ByLevel(int index = 0) => getAdd(Parameters, enemyLevel, index);

    /// <summary>The change to make now: the amount when the effect is applied, minus what was stored when it is taken back.</summary>
    protected float Delta(Func<float> amount)
    {
        var delta = _takingBack ? -_stored : amount();
        _stored = _takingBack ? 0 : delta;
        return delta;
    }

    /// <summary>The kinds that hold the unit or change how it moves.</summary>
    protected virtual void ChangeState(EffectType kind, Vitals vitals)
    {
        if (kind != EffectType.HpToShield) return;
        _stored = Number(0);
        vitals.RemoveSaver(Save);
        if (!_takingBack) vitals.AddSaver(Save);
    }

    /// <summary>An attribute has changed by so much; some kinds say so over the unit's head.</summary>
    protected virtual void Tell(EffectType kind, float change) { }

    protected virtual void Complain(string message) { }

    /// <summary>Whether the holder has the skill with that id; without an id, its card skill.</summary>
    protected virtual bool HasSkill(string id) => false;

    /// <summary>The holder's card is ready at once.</summary>
    protected virtual void MakeReady() { }

    /// <summary>Throws the holder away from the giver.</summary>
    protected virtual void Push(float away, float up, float aside) { }

    /// <summary>Lets <see cref="OnTick"/> be called every so many seconds, so many times; 0: as long as the effect lasts.</summary>
    protected abstract void AddTicks(Beat beat, float interval, int count, float amount);

    protected abstract void StopTicks(Beat beat);

    /// <summary>Works out a blow in the name of this buff; an attack of 0 or more takes the place of the striker's own.</summary>
    protected abstract Outcome BuffHit(IFighter from, IFighter to, float coefficient, Strike? cause, float attack = -1);

    private static float Read(string text) => float.Parse(text, CultureInfo.InvariantCulture);

    private void ComplainOfParameters(EffectRow row) => Complain($"Effect {row.Id} has unusable parameters \"{row.paraList}\"");

    /// <summary>Turns what a heal brings beyond full life into shield.</summary>
    private void Save(float excess) => Buff?.Shield += excess * _stored * (1 + Vitals!.Traits.shieldAdd);
}
