namespace Lantern.Game.Battle.Units;

// How buffs are admitted, stacked, dispelled and ended.
public partial class FoeData
{
    private const int ShieldBuffType = 43;

    /// <summary>Oldest first.</summary>
    public readonly List<BufferData> bufferList = [];

    /// <summary>Set by every addition of a buff.</summary>
    public FoeControl? foeControl;

    public List<BufferData> GetBufferList() => bufferList;

    public BufferData? getBuff(int buffID) => bufferList.Find(buff => buff.bufferID == buffID);

    /// <summary>What the unit's shields still hold off: its own and those of its buffs.</summary>
    public float Shield => attribute_FoeData?.foeAttribute is { } own
        ? own.Shields + bufferList.Where(buff => buff.bufferData?.Type == ShieldBuffType).Sum(buff => buff.shield)
        : 0;

    public bool hasBuff(int buffID) => getBuff(buffID) != null;

    public int getBuffCount(int buffID) => bufferList.Count(buff => buff.bufferID == buffID);

    public EffectDBNode? getEffect(int effectID) => EffectRows.FirstOrDefault(row => row.Id == effectID);

    public bool hasEffect(int effectID) => getEffect(effectID) != null;

    /// <summary>The first effect of the unit's buffs that counters the one with that id.</summary>
    public EffectDBNode? getConfrontEffect(int effectID) => EffectRows.FirstOrDefault(row => row.confrontEffectId == effectID);

    private IEnumerable<EffectDBNode> EffectRows => bufferList.SelectMany(buff => buff.effectList);

    /// <summary>Adds a copy of the entry; false when it is refused, or only refreshes the buff that the unit holds.</summary>
    public bool AddBuffer(BufferData entry, FoeControl? control, FoeControl? attackCtrl, Role? own, MySkillBase? skill)
    {
        foeControl = control;
        if (Piles.Refreshed(bufferList, entry.bufferID) is { } held) Refresh(held);
        if (!IsCanBufferAddBuffer(entry, own, skill)) return false;

        var buff = entry.Clone();
        var row = buff.bufferData!;
        if (Piles.Fills(bufferList, row) is > 0 and var full) control?.AddBuffer(new BufferData(full, 1, 0), attackCtrl, own, skill);

        buff.AddEffect(attribute_FoeData, control, attackCtrl, skill);
        bufferList.Add(buff);
        buff.NotifiRemoveBufferHandler += removeBufferInBufferList;
        if (buff.isExcuteEffect && row.getEndFlag((int)BufferEnum.BuffEndType.ActiveEnd)) removeBufferInBufferList(buff, attackCtrl);
        else setBuffplaySkillID(buff, attackCtrl, skill);
        foreach (var washed in Piles.Washed(bufferList, buff, count => Chance.Int(0, count))) removeBufferInBufferList(washed, attackCtrl);
        return true;
    }

    private void Refresh(BufferData held)
    {
        if (held.isExcuteEffect) held.exeEffect(false);
        held.exeEffect(true);
        held.freshEndTime();
        foreach (var view in BuffFactory.getInstance.getBuffBase(held.bufferID, foeControl?.role))
            view.freshEndTime(attribute_FoeData.foeAttribute.Level);
    }

    /// <summary>Whether the unit would take the buff; asking changes nothing.</summary>
    public bool IsCanBufferAddBuffer(BufferData? buff, Role? own, MySkillBase? skill)
    {
        if (buff?.bufferData is not { } row)
        {
            MyDebug.LogError($"IsCanBufferAddBuffer>>> addBuffer.bufferData=null addBuffer.bufferID={buff?.bufferID}");
            return false;
        }
        return Piles.Admits(bufferList, row);
    }

    /// <summary>Ends a buff and adds its follow-ups; false when the unit does not hold it.</summary>
    public bool removeBufferInBufferList(BufferData buff, FoeControl? attackCtrl)
    {
        if (!bufferList.Remove(buff)) return false;
        if (foeControl is { } unit && attackCtrl != null)
        {
            foreach (var id in buff.bufferData!.FollowUps)
            {
                if (id != buff.bufferID && buff.ownerSkill is { } skill) KnackSign.Show(skill);
                unit.AddBuffer(new BufferData(id, 1, 0), attackCtrl, unit.role, buff.ownerSkill);
            }
        }
        buff.RemoveBuffer();
        foeControl?.onRemoveBuffer(buff);
        return true;
    }

    /// <summary>Stamps the attacker's present cast on the buff and on the skill.</summary>
    public void setBuffplaySkillID(BufferData? buff, FoeControl? attackCtrl, MySkillBase? skill)
    {
        if (attackCtrl?.role is not { } attacker) return;
        buff?.playSkillID = attacker.playSkillID;
        skill?.playSkillID = attacker.playSkillID;
    }

    /// <summary>On the main map a master keeps one buff per unbeaten level that depends on it; each call trims one.</summary>
    public void preHandleBuffs(int skillType, FoeControl? control)
    {
        if ((control ?? foeControl)?.role?.mEntity is not MonsterEntity monster) return;
        var campaign = LevelSelectModelVo.Instance;
        var keep = campaign.getAliveChildrenLevelCount(campaign.getCurChapterId(), monster.GetAttrValue("ROLE_LEVELID"));
        if (keep < 0) return;
        foreach (var skill in skillList.Where(skill => skill.skillDBNode?.SkillType == skillType))
        {
            if (skill.friendBufferList.Count > keep) skill.friendBufferList.RemoveAt(skill.friendBufferList.Count - 1 - keep);
            if (bufferList.Count > keep) removeBufferInBufferList(bufferList[bufferList.Count - 1 - keep], control);
        }
    }
}
