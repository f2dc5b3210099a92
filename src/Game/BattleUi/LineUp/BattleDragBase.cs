namespace Lantern.Game.BattleUi;

/// <summary>A card, slot or icon of the line-up. Its class says whether it can be carried and what a drop does.</summary>
public class BattleDragBase : DragItem
{
    private const float CarriedScale = 1.12f;

    private Node? _parent;
    private Vector3 _home;

    /// <summary>The slot that it stands for or, on the bench, the skill.</summary>
    public SoulMasterSkillInfo SkillInfo { get; set; } = new();

    /// <summary>Whether dropping it on the other would change the line-up.</summary>
    public bool Fits(BattleDragBase target) => target != this && DropOn(target) != null;

    /// <summary>What a drop on the target does; null if it cannot be dropped there.</summary>
    protected virtual Action? DropOn(BattleDragBase target) => null;

    protected override void StartDragging()
    {
        (_parent, _home) = (Node.Parent, Node.Position);
        Node.Above<BattleConfig>()?.Carry(this);
        Node.Scale *= CarriedScale;
    }

    // The item goes back to its place first, as a change of the line-up redraws everything.
    protected override void OnDragDropRelease(Node? surface)
    {
        Node.Above<BattleConfig>()?.EndCarrying();
        if (!_parent.Alive())
        {
            Node.Destroy();
            return;
        }
        Node.Put(_parent);
        Node.Position = _home;
        if (surface?.Above<BattleDragBase>() is not { } target || !Fits(target)) return;
        DispatchMethod.dispatchEvent(RhythmEvents.SOUND_UI, UISoundType.PutOn);
        DropOn(target)!();
    }
}

/// <summary>Takes drops but stays where it is.</summary>
public class BattleDragTarget : BattleDragBase
{
    protected override void OnMade() => CanDrag = false;
}

/// <summary>An empty slot of the main row.</summary>
public class BattleDragNullCard : BattleDragTarget
{
    private static bool IsAnybodyUnlinked => PartnerBagVo.Instance.PartnerList.Keys
        .Any(uuid => !SoulMasterVo.Instance.IsPartnerLinked(uuid) && !SoulMasterVo.Instance.IsRepeatLinked(uuid));

    private static bool CanRankUp => SoulMasterChecks.CanSoulMasterStarUp() == SoulMasterStarUpResult.Success;

    /// <summary>Whether anybody whom the player has could stand there by now.</summary>
    public static bool CanBeFilled => SoulMasterVo.Instance is var build
        && (build.OnTheBench.Count > 0 || (IsAnybodyUnlinked && (build.GetAvailabelLinkSlotID() > 0 || CanRankUp)));

    /// <summary>Says how to fill the slot, and leads to the links when that is the way.</summary>
    [Op]
    public void OnClick()
    {
        var build = SoulMasterVo.Instance;
        if (Node.Above<BattleConfig>() is { IsFull: true })
        {
            DisplayLanguage.Tip("今天就这几个位置。", "No more places today.");
            return;
        }
        if (build.OnTheBench.Count > 0) DisplayLanguage.Tip("把后备的朋友拖到这里。", "Drag a friend here from the bench.");
        else if (!IsAnybodyUnlinked) DisplayLanguage.Tip("赢来或招到新朋友，就能站在这里。", "Win or draw a new friend to fill this place.");
        else if (build.GetAvailabelLinkSlotID() > 0) Node.Above<BattleConfig>()!.OnClickLinks();
        else if (CanRankUp) LeadToTheNextLink();
        else DisplayLanguage.Tip("下一位来的士兵，就站在这里。", "The next soldier who joins takes this place.");
    }

    /// <summary>Opens the page where ranking up brings one more partner along.</summary>
    public static void LeadToTheNextLink()
    {
        if (SoulMasterVo.Instance.linkedPartnerInfos.Find(link => link.isLocked) is not { } next) return;
        if (!LockFunction.Instance.IsLock(ModuleType.SoulMasterModule)) UIManager.Instance.OpenPanel(UIConfig.SoulMasterStarUpConfirmPanel);
        DispatchMethod.dispatchEvent(SoulMasterEvents.CC_LINK_IS_LOCKED, next);
    }
}

/// <summary>The soul weapon's place. It can change with any other, but never leaves the row.</summary>
public class BattleDragWeaponSoulCard : BattleDragBase
{
    /// <summary>While no weapon is awake, a tap on the place opens the soul weapons.</summary>
    [Op]
    public void OnClick()
    {
        if (SkillInfo.GetWeaponSoul() == null) WeaponSoulVo.OpenFromItsPlace();
    }

    protected override Action? DropOn(BattleDragBase target) =>
        target is BattleDragPlayerCard or BattleDragSkillCard or BattleDragNullCard
            ? () => BattleViewUtility.Exchange(SkillInfo, target.SkillInfo)
            : null;
}

/// <summary>An empty passive slot.</summary>
public class BattleDragNullPositiveArea : BattleDragTarget
{
    /// <summary>Puts in the first passive skill that nobody uses yet; the player can drag another one here.</summary>
    [Op]
    public void OnClick()
    {
        var build = SoulMasterVo.Instance;
        var unused = build.OnCall.Select(uuid => new SoulMasterSkillInfo { UUID = uuid, skillIndex = 1 })
            .FirstOrDefault(skill => skill.GetSkillId() > 0 && build.GetSkillEquipSlotID(skill) == 0);
        if (unused != null) BattleViewUtility.UpBattle(unused, SkillInfo);
        else DisplayLanguage.Tip("还没有别的被动技能：带上更多伙伴。", "No passive skill is free. Bring more partners along.");
    }
}

/// <summary>The bench: what is dropped here leaves the line-up.</summary>
public class BattleDragDownArea : BattleDragTarget;

/// <summary>The player's own card, which changes places but never leaves.</summary>
public class BattleDragPlayerCard : BattleDragBase
{
    protected override Action? DropOn(BattleDragBase target) =>
        target is BattleDragSkillCard or BattleDragWeaponSoulCard or BattleDragNullCard
            ? () => BattleViewUtility.Exchange(SkillInfo, target.SkillInfo)
            : null;
}

/// <summary>A partner's or soldier's card in the main row.</summary>
public class BattleDragSkillCard : BattleDragBase
{
    protected override Action? DropOn(BattleDragBase target) => target switch
    {
        BattleDragPlayerCard or BattleDragSkillCard or BattleDragWeaponSoulCard or BattleDragNullCard =>
            () => BattleViewUtility.Exchange(SkillInfo, target.SkillInfo),
        BattleDragDownArea or BattleDragBenchSkill => () => BattleViewUtility.Downarray(SkillInfo),
        _ => null,
    };
}

/// <summary>A skill in a passive slot.</summary>
public class BattleDragUpPositiveSkill : BattleDragBase
{
    protected override Action? DropOn(BattleDragBase target) => target switch
    {
        BattleDragUpPositiveSkill or BattleDragNullPositiveArea => () => BattleViewUtility.Exchange(SkillInfo, target.SkillInfo),
        BattleDragDownArea or BattleDragBenchSkill => () => BattleViewUtility.Downarray(SkillInfo),
        _ => null,
    };
}

/// <summary>One of the two skills of somebody on the bench.</summary>
public class BattleDragBenchSkill : BattleDragBase;

/// <summary>A card on the bench.</summary>
public class BattleDragDownActiveSkill : BattleDragBenchSkill
{
    private const int NoPlaceText = 11000091;

    protected override Action? DropOn(BattleDragBase target) => target switch
    {
        BattleDragSkillCard or BattleDragNullCard => () => BattleViewUtility.UpBattle(SkillInfo, target.SkillInfo),
        BattleDragWeaponSoulCard => () => TakeThePlaceOf(target.SkillInfo),
        BattleDragNullPositiveArea =>
            () => BattleViewUtility.UpBattle(new SoulMasterSkillInfo { UUID = SkillInfo.UUID, skillIndex = 1 }, target.SkillInfo),
        _ => null,
    };

    // The soul weapon moves to the first free place.
    private void TakeThePlaceOf(SoulMasterSkillInfo weapon)
    {
        var build = SoulMasterVo.Instance;
        if (build.GetSoulMasterSkillInfo(build.GetEmptyPartnerSkillSlotID(isMainSkill: true), isMainSkill: true) is not { } free)
        {
            this.CreateTipsText(NoPlaceText);
            return;
        }
        BattleViewUtility.UpBattle(SkillInfo, free);
        BattleViewUtility.Exchange(weapon, free);
    }
}

/// <summary>A partner on the bench who has no link yet, but could get one.</summary>
public class BattleDragUnlinkedPartner : BattleDragBase
{
    // In an empty place he stands beside the others, so nobody on the stage makes room for him there.
    protected override Action? DropOn(BattleDragBase target) => target switch
    {
        BattleDragNullCard when IsSomebodyOnStageInTheWay => BattleDragNullCard.LeadToTheNextLink,
        BattleDragSkillCard or BattleDragNullCard => () => BattleViewUtility.BringAlong(SkillInfo.UUID, target.SkillInfo),
        _ => null,
    };

    private static bool IsSomebodyOnStageInTheWay => SoulMasterVo.Instance is var build
        && build.GetSoulMasterLinkedPartnerInfo(build.NextLink()) is { UUID: not "" and var former }
        && build.mainSkills.Exists(slot => slot.UUID == former);
}

/// <summary>A passive skill on the bench.</summary>
public class BattleDragDownPositiveSkill : BattleDragBenchSkill
{
    protected override Action? DropOn(BattleDragBase target) =>
        target is BattleDragUpPositiveSkill or BattleDragNullPositiveArea
            ? () => BattleViewUtility.UpBattle(SkillInfo, target.SkillInfo)
            : null;
}
