namespace Lantern.Game.BattleUi;

/// <summary>Shows every hit, heal and miss of a battle as a number over its unit. The numbers are its children.</summary>
public class UIBloodNumPlayControl : Component
{
    /// <summary>One number for each of a full army's blows; more would climb into the top bar.</summary>
    private const int HighestPile = 5;

    /// <summary>Every panel made so far; a hidden one is free.</summary>
    public readonly List<PlayTips> m_pool = [];

    private readonly List<PlayTips> _newestFirst = [];

    /// <summary>Null outside battles.</summary>
    public static UIBloodNumPlayControl? Instance { get => field.Alive() ? field : null; private set; }

    public void play(bool isDazhao, int damageType, float valueF, int specialType, Role? target)
    {
        var hit = new PlayTipsInfo(isDazhao, damageType, (int)MathF.Ceiling(valueF), specialType, target);
        if (TemplateFor(hit) is not { } template || _newestFirst.Exists(older => older.Gathers(hit))) return;
        var panel = m_pool.Find(spare => spare.isFinished && spare.Node.Name.StartsWith(template)) ?? Make(template);
        if (panel == null) return;
        _newestFirst.RemoveAll(static other => other.isFinished);
        panel.SetValue(hit);
        var (below, piled) = (panel, 1);
        foreach (var older in _newestFirst)
        {
            if (!older.MakeRoomFor(below)) continue;
            below = older;
            if (++piled > HighestPile) older.ReSet();
        }
        _newestFirst.Insert(0, panel);
    }

    /// <summary>Shows a value on the first hidden label of the caller's list, or on a new copy of <paramref name="gb"/>.</summary>
    public void playObject(List<UIBloodNumPlayNode> gbList, Node gb, int value, Role target)
    {
        var label = gbList.Find(spare => !spare.GbActive);
        if (label == null) gbList.Add(label = new UIBloodNumPlayNode(gb.Copy(Node)));
        label.play(value, target);
    }

    public static void clearGbList(List<UIBloodNumPlayNode> gbList)
    {
        gbList.ForEach(label => label.mGameObjec.Destroy());
        gbList.Clear();
    }

    protected override void OnMade() => Instance = this;

    private static string? TemplateFor(PlayTipsInfo hit) => ((PlayTipsDamageType)hit.damageType, (PlayTipsType)hit.specialType) switch
    {
        (_, PlayTipsType.miss) => PlayTips.LAN_ITEM_PATH,
        _ when hit.value < 1 => null,
        (_, PlayTipsType.parry) => PlayTips.PARRY_HURT_ITEM_PATH,
        (_, not PlayTipsType.none) => PlayTips.LAN_ITEM_PATH,
        (PlayTipsDamageType.none, _) => null,
        (PlayTipsDamageType.pureDamage, _) => PlayTips.PURE_COMMON_ITEM_PATH,
        (PlayTipsDamageType.recover, _) => PlayTips.RECOVER_ITEM_PATH,
        _ => PlayTips.VALUE_ITEM_PATH,
    };

    private PlayTips? Make(string template)
    {
        if (ResourcesManager.Load(template)?.Get<PlayTips>() is not { } panel) return null;
        panel.Parent(Node);
        m_pool.Add(panel);
        return panel;
    }
}
