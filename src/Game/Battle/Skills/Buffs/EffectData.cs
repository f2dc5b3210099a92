using static Lantern.Game.Config.EffectEnum;

namespace Lantern.Game.Battle.Skills;

/// <summary>One effect of a buff on its holder. What the kinds do stands in the other files of this class.</summary>
public partial class EffectData(EffectDBNode? effect) : IDisposable
{
    /// <summary>
    /// Where a damage hook runs: on the damage (1, 2) or on the target's defence (3, 4); odd ones for the attacker's buffs.
    /// </summary>
    public enum BackType { attackering = 1, attackedering, attackerBefore, attackederBefore }

    private const float TextDelay = 0.1f;

    public EffectDBNode? effectDBNode = effect;
    public FoeAttributeData? attribute_FoeData;

    /// <summary>The unit that holds the effect, and the one that applied it; a passive skill's effects have neither.</summary>
    public FoeControl? control, attackCtrl;

    public BufferData? bufferData;
    public Role? own;

    /// <summary>The applier's level.</summary>
    public int enemyLevel;

    public bool isExcuteEffect;
    public DamageResult damageResult;

    /// <summary>What the effect added or multiplied by, so that exactly this is taken back.</summary>
    private float _stored;

    private bool _takingBack;

    public EffectData(int effectID) : this(SkillSystem.getInstance.getEffectDBNodeByID(effectID)) { }

    public EffectData(EffectDBNode effect, BufferData buffer, FoeControl? objectControl, FoeControl? attackCtrl, Role? role) : this(effect)
    {
        (bufferData, control, this.attackCtrl, own) = (buffer, objectControl, attackCtrl, role);
        enemyLevel = attackCtrl?.role.Level() ?? 0;
    }

    /// <summary>The buff's duration in seconds.</summary>
    public float bufferTime => bufferData?.Seconds ?? 0;

    private FoeAttribueDBNode? ApplierRow => attackCtrl.Row();

    private int Sign => _takingBack ? -1 : 1;

    private string[] Parameters => (effectDBNode?.ParaList ?? "").Split(',', StringSplitOptions.TrimEntries);

    public void InitFoeData(FoeAttributeData attribute) => attribute_FoeData = attribute;

    public void AddEffect() => excuteEffect(false);

    public void excuteEffect(bool isNeedRemove)
    {
        if (effectDBNode is not { } row)
        {
            MyDebug.Log("Effect节点为空了，检查是否effect配置问题");
            return;
        }
        var kind = (EffectType)row.Type;
        _takingBack = isNeedRemove;
        try
        {
            if (attribute_FoeData is { foeAttribute: { } attributes } record)
            {
                ChangeAttribute(kind, record, attributes);
                ChangeState(kind, record);
                if (!isNeedRemove) Act(kind, record, attributes);
            }
            isExcuteEffect |= !isNeedRemove && Enum.IsDefined(kind);
        }
        catch (FormatException)
        {
            LogBadParameters(row);
        }
    }

    private static void LogBadParameters(EffectDBNode row) =>
        MyDebug.LogError($"Effect {row.Id} has unusable parameters \"{row.ParaList}\"");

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
        var value = float.Parse(objects[index]);
        if (objects.Count < index + 3) return value;
        var step = int.Parse(objects[index + 1]);
        var growth = float.Parse(objects[index + 2]) * step switch { 0 => 0, 1 => level - 1, _ => level / step };
        if (objects.Count < index + 4 || growth == 0) return value + growth;
        var cap = float.Parse(objects[index + 3]);
        return growth > 0 ? Math.Min(value + growth, cap) : Math.Max(value + growth, cap);
    }

    private string Text(int index) => Parameters.ElementAtOrDefault(index) ?? "";

    private float Number(int index) => float.Parse(Text(index));

    private int Whole(int index) => int.Parse(Text(index));

    private float ByLevel(int index = 0) => getAdd(Parameters, enemyLevel, index);

    /// <summary>The change to make now: the amount when the effect is applied, minus what was stored when it is taken back.</summary>
    private float Delta(Func<float> amount)
    {
        var delta = _takingBack ? -_stored : amount();
        _stored = _takingBack ? 0 : delta;
        return delta;
    }

    public void CreatePiaoZiDelay(int value, FoeControl? unit, PiaoZiType type, float delay)
    {
        if (value != 0 && unit.Alive() && attribute_FoeData?.foeAttribute.Hp != 0) PiaoZi.CreatePiaoZiDelay(value, unit.Node, type, delay);
    }

    private void ShowPercent(PiaoZiType type, float share, float delay = TextDelay) =>
        CreatePiaoZiDelay((int)MathF.Round(share * 100), control, type, delay);

    public void pause() => bufferData?.pause();

    public void resume() => bufferData?.resume();

    public void Dispose()
    {
        StopTicks();
        RestoreRunDistances();
        (control, effectDBNode, attribute_FoeData) = (null, null, null);
    }
}
