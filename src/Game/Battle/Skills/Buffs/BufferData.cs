namespace Lantern.Game.Battle.Skills;

public delegate bool RemoveBufferHandler(BufferData sender, FoeControl? attackCtrl);

/// <summary>What a control buff allows its holder.</summary>
public class ControlBufferData
{
    public bool isCanMove = true, isCanNomormalAttack = true, isCanSkillAttack = true;
    public bool isBreakSkill, isCannotBeAttack;
}

/// <summary>A buff of a simulated battle: an entry of a skill's list with its roll weights or, as a clone, live on a unit.</summary>
public class BufferData : IBuff, IDisposable
{
    /// <summary>The name of the end timers and effect ticks of all buffs.</summary>
    public const string BufferTimer = "Buffer_Timer_Loop";

    /// <summary>A damage over time lasts this much longer, so that its last tick comes before its end.</summary>
    private const float LastTickGrace = 0.1f;

    public readonly BuffDBNode? bufferData;
    public int bufferID;

    /// <summary>The cast that brought the buff.</summary>
    public int playSkillID;

    /// <summary>Up to 1: a chance. Above: a share that begins at <see cref="minWeight"/>.</summary>
    public float weight;

    public float minWeight, maxWeight;

    /// <summary>The roll that all shares of one list see; below 0: none.</summary>
    public float randowWeight = -1;

    public float shield;

    /// <summary>In the fight's seconds.</summary>
    public float buffEndTime = -1;

    public List<EffectDBNode> effectList = [];
    public readonly List<EffectData> effectDataList = [];
    public ControlBufferData? controlBufferData;

    /// <summary>The unit that holds the buff, and the one that applied it.</summary>
    public FoeControl? ownControl, attackCtrl;

    public MySkillBase? ownerSkill;

    private Hold _hold;

    private enum Hold { None, Dizzy, Frozen }

    public BufferData(int bufferID, float weight, float minWeight)
    {
        (this.bufferID, this.weight) = (bufferID, weight);
        if (weight <= 1) maxWeight = 1;
        else this.minWeight = minWeight;
        bufferData = SkillSystem.getInstance.getBuffDBNodeByID(bufferID);
        if (bufferData != null) initEffectList(bufferData.Effect);
        else MyDebug.LogError($"bufferID：{bufferID} BufferData==null");
    }

    public BufferData(BuffDBNode? buffConfig, List<EffectDBNode> effectList)
    {
        (bufferData, bufferID, this.effectList) = (buffConfig, buffConfig?.Id ?? -1, effectList);
        if (buffConfig == null) MyDebug.LogError($"bufferID：{bufferID} buffConfig==null");
    }

    /// <summary>Raised when the buff's time is over.</summary>
    public event RemoveBufferHandler? NotifiRemoveBufferHandler;

    BuffRow IBuff.Row => bufferData!;
    IReadOnlyList<Effect> IBuff.Effects => effectDataList;
    IFighter? IBuff.Giver => attackCtrl;
    float IBuff.Shield { get => shield; set => shield = value; }
    float IBuff.EndsAt => buffEndTime;
    void IBuff.Restart() => freshEndTime();

    /// <summary>The holder's hits since the buff began.</summary>
    public int HitsMade { get; set; }
    public int HitsTaken { get; set; }

    public bool isExcuteEffect => effectDataList.TrueForAll(effect => effect.isExcuteEffect);

    internal static LoopListenerInstance Timers => LoopListener.getInstanceByIdx(1);

    internal BufferEnum.BufferType Kind => (BufferEnum.BufferType?)bufferData?.Type ?? BufferEnum.BufferType.None;

    /// <summary>A unit that cannot be attacked does not get these buffs.</summary>
    internal bool IsHarmful => Kind is BufferEnum.BufferType.Debuff or BufferEnum.BufferType.Control or BufferEnum.BufferType.DOT;

    /// <summary>How long the buff lasts; its effects tick for as long.</summary>
    public float Seconds => (bufferData?.getTime() ?? 0) / 1000f * TwoDrums.LengthOfGift(ownerSkill);

    public BufferData Clone() => new(bufferData, effectList)
    {
        bufferID = bufferID,
        weight = weight,
        minWeight = minWeight,
        maxWeight = maxWeight,
        randowWeight = randowWeight,
        attackCtrl = attackCtrl,
        ownerSkill = ownerSkill,
    };

    public void initEffectList(string? effect)
    {
        foreach (var id in (effect ?? "").Split('|', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
            if (SkillSystem.getInstance.getEffectDBNodeByID(int.Parse(id)) is { } row) effectList.Add(row);
    }

    /// <summary>Rolls whether the entry applies; the level plays no part.</summary>
    public bool RandomBuffer(int level) => randomByWeight(level);

    public bool randomByWeight(int level)
    {
        var roll = weight <= 1 || randowWeight < 0 ? Chance.Float(0, maxWeight) : randowWeight;
        return minWeight < roll && roll <= minWeight + weight;
    }

    /// <summary>Starts the buff on <paramref name="control"/>.</summary>
    public void AddEffect(FoeAttributeData attribute, FoeControl? control, FoeControl? attackCtrl, MySkillBase? skill)
    {
        if (bufferData == null) return;
        var controls = Kind is BufferEnum.BufferType.Control or BufferEnum.BufferType.IceAttribute or BufferEnum.BufferType.Invincibility;
        controlBufferData = controls ? new ControlBufferData() : null;
        (ownControl, this.attackCtrl, ownerSkill) = (control, attackCtrl, skill);
        if (control is { pveRoleType: PVERoleType.Enemy } or { pveChangeRoleType: PVEChangeRoleType.ChangeRole }) TakeHold(control);

        if (effectList.Count == 0) MyDebug.LogError($"bufferID : {bufferID}没有配效果");
        foreach (var row in effectList)
        {
            var effect = new EffectData(row, this, control, attackCtrl) { attribute_FoeData = attribute };
            effectDataList.Add(effect);
            if (control?.canAddEffect(bufferData) != false) effect.AddEffect();
        }
        freshEndTime();
    }

    private void TakeHold(FoeControl unit)
    {
        _hold = bufferData!.Action switch { BuffBase.Dizzy => Hold.Dizzy, BuffBase.Frozen => Hold.Frozen, _ => Hold.None };
        if (_hold == Hold.None) return;
        if (_hold == Hold.Dizzy)
        {
            unit.isDizzy = true;
        }
        else
        {
            unit.isFrozen = true;
            unit.pause();
        }
        unit.stopMove();
    }

    /// <summary>Releases the unit, unless another buff holds it in the same way.</summary>
    private void LetGo(FoeControl unit)
    {
        (var ended, _hold) = (_hold, Hold.None);
        if (ended == Hold.None || unit.foeData?.bufferList.Exists(other => other._hold == ended) == true) return;
        if (ended == Hold.Dizzy)
        {
            unit.isDizzy = false;
        }
        else
        {
            unit.isFrozen = false;
            unit.resume();
        }
        if (!unit.isDizzy && !unit.isFrozen) unit.resumeMove();
    }

    /// <summary>Lets the buff's time start from now.</summary>
    public void freshEndTime()
    {
        if (Combat.Fight is { } fight) buffEndTime = Seconds + fight.elapsedTime;
        if (Seconds == 0 || !bufferData!.getEndFlag((int)BufferEnum.BuffEndType.BuffTimeEnd)) return;
        Timers.removeTimeLoopListener(BufferTimer, NotifiToRemoveBuffer, true);
        var lasts = Seconds + (Kind == BufferEnum.BufferType.DOT ? LastTickGrace : 0);
        Timers.addTimeLoopListener(BufferTimer, lasts, NotifiToRemoveBuffer, 1, null, true);
    }

    public void NotifiToRemoveBuffer(object? obj) => NotifiRemoveBufferHandler?.Invoke(this, attackCtrl);

    /// <summary>Applies every effect again, or takes it back.</summary>
    public void exeEffect(bool add)
    {
        foreach (var effect in Enumerable.Reverse(effectDataList).ToList()) effect.excuteEffect(!add);
    }

    public void RemoveBuffer()
    {
        if (ownControl.Alive()) LetGo(ownControl);
        foreach (var effect in effectDataList.ToList()) effect.RemoveEffect();
        Dispose();
    }

    /// <summary>Pauses the timers of every buff of every unit: a battle pauses as a whole.</summary>
    public void pause() => Timers.pauseTimeLoopListener(BufferTimer, null);

    public void resume() => Timers.resumeTimeLoopListener(BufferTimer, null);

    public void Dispose()
    {
        if (ownControl != null) Timers.removeTimeLoopListener(BufferTimer, NotifiToRemoveBuffer, true);
        foreach (var effect in effectDataList) effect.Dispose();
        effectDataList.Clear();
        effectList = [];
        ownerSkill = null;
        NotifiRemoveBufferHandler = null;
    }
}
