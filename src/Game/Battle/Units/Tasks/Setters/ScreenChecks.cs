namespace Lantern.Game.Battle.Units.Tasks;

public enum IsHasViewType { Has, Hasnot }

/// <summary>The object has been called on. The call is forgotten some seconds after this check has first seen it.</summary>
public class IsFinishInput : TreeCheck
{
    public float DelayResetTime = 2.5f;

    private bool _forgetting;

    public override Status OnTick()
    {
        var called = Tree.NeedVar(TreeVariables.IsFinishInput, false);
        if (!called.Value) return Status.Failure;
        if (_forgetting) return Status.Success;
        _forgetting = true;
        this.After(DelayResetTime, () => called.Value = _forgetting = false);
        return Status.Success;
    }
}

/// <summary>A screen of this kind is open, or none is.</summary>
public class IsHasView : TreeCheck
{
    public IsHasViewType type;
    public UIBaseType ViewId;

    public override Status OnTick() => When(UIManager.Instance.CheckViewHas(ViewId) == (type == IsHasViewType.Has));
}

/// <summary>The current level is this one, or is not.</summary>
public class IsPveLevelId : TreeCheck
{
    public int LevelID;
    public bool isNot;

    /// <summary>And no other screen lies over it.</summary>
    public bool isJustLevel;

    /// <summary>It counts in the city too.</summary>
    public bool isMain;

    private bool Matches => (LevelSelectModelVo.Instance.getCurrentLevelId() == LevelID) != isNot;

    public override Status OnTick() => When(Matches && GameData.CurrentScene switch
    {
        FightType.PVE => !isJustLevel || UIManager.Instance.isOnlyBattleUIView,
        FightType.Main => isMain && (!isJustLevel || UIManager.Instance.isOnlyMainView),
        _ => false,
    });
}
