namespace Lantern.Game.Ui;

/// <summary>Keeps an effect in its place among the screens: above those of some types and below those of others.</summary>
public class ChooseOption : Component
{
    private const int Gap = 20;

    /// <summary>A fixed place in the drawing order; -1 follows the screens.</summary>
    public int renderQueue = -1;

    public List<UIBaseType> downUIBaseTypes = [], upUIBasetTypes = [];

    /// <summary>When set, the effect is drawn right after this panel.</summary>
    public Panel? parent;

    public void setRenderQue()
    {
        var queue = parent.Alive() ? parent.LastQueue + 1
            : renderQueue >= 0 ? renderQueue
            : Queues(upUIBasetTypes, last: false).Min() - Gap ?? Queues(downUIBaseTypes, last: true).Max() + Gap;
        if (queue is not { } place) return;
        foreach (var drawn in Node.Below<Drawn>(hidden: true)) drawn.Queue = place;

        static IEnumerable<int?> Queues(List<UIBaseType> types, bool last) =>
            types.Where(UIManager.Instance.HasView).Select(type => (int?)UIManager.Instance.getlastRenderQueue(type, last));
    }

    protected override void OnFrame() => setRenderQue();
}

/// <summary>An effect of the battle, which stays under every screen that may open over it.</summary>
public class ChooseOptionOfFightBase : ChooseOption
{
    public static readonly UIBaseType[] BASEUPTYPES =
    [
        UIBaseType.BattleResultView, UIBaseType.BattleResult, UIBaseType.BattlePause, UIBaseType.BagView, UIBaseType.EquipBagView,
        UIBaseType.PickCardView, UIBaseType.PartnerView, UIBaseType.CharacterPanel, UIBaseType.TipsLevelUp, UIBaseType.SoulMasterView,
        UIBaseType.KeyInputGuideView, UIBaseType.TipsBattleDetail, UIBaseType.BattlePreview, UIBaseType.WeaponSoulSkillShow,
        UIBaseType.BattleStatistical, UIBaseType.PickCardResultDisplayPanel, UIBaseType.LoadingView, UIBaseType.GameSettingsPanel,
    ];

    protected override void OnMade()
    {
        (renderQueue, downUIBaseTypes, upUIBasetTypes) = (-1, [], [.. BASEUPTYPES]);
        AddLayer();
    }

    protected virtual void AddLayer() { }
}

/// <summary>A <see cref="ChooseOption"/> for effects made of panels. It updates them when the number of screens changes.</summary>
public class ChooseOption3 : Component
{
    public int renderQueue = -1;
    public List<UIBaseType> downUIBaseTypes = [], upUIBasetTypes = [];
    public Panel? parent;

    private int baseViewCount = -1;

    public void setRenderQue()
    {
        var screens = UIManager.Instance;
        if (parent.Alive()) renderQueue = parent.LastQueue + 1;
        if (renderQueue >= 0)
        {
            foreach (var panel in Node.Below<Panel>(hidden: true)) panel.Queue = renderQueue;
            return;
        }
        if (baseViewCount == screens.getViewsCount) return;
        baseViewCount = screens.getViewsCount;
        if ((Depths(upUIBasetTypes).Min() - 1 ?? Depths(downUIBaseTypes).Max() + 1) is not { } depth) return;
        foreach (var panel in Node.Below<Panel>(hidden: true)) panel.Depth = depth;

        IEnumerable<int?> Depths(List<UIBaseType> types) =>
            types.SelectMany(type => screens.GetView(type)?.Node.Below<Panel>() ?? []).Select(panel => (int?)panel.Depth);
    }

    protected override void OnFrame() => setRenderQue();
}

/// <summary>Panels over the battle's HUD.</summary>
public class ChooseOptionOfFightEffectUp3 : ChooseOption3
{
    protected override void OnMade() =>
        (renderQueue, downUIBaseTypes, upUIBasetTypes) = (-1, [UIBaseType.ScreenModule], [.. ChooseOptionOfFightBase.BASEUPTYPES]);
}

/// <summary>Under the battle's HUD.</summary>
public class ChooseOptionOfFightEffectUnder : ChooseOptionOfFightBase
{
    protected override void AddLayer() => upUIBasetTypes.Add(UIBaseType.ScreenModule);
}

/// <summary>Over the battle's HUD.</summary>
public class ChooseOptionOfFightEffectUp : ChooseOptionOfFightBase
{
    protected override void AddLayer() => downUIBaseTypes.Add(UIBaseType.ScreenModule);
}
