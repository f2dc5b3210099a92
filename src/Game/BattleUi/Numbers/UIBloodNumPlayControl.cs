namespace Lantern.Game.BattleUi;

/// <summary>
/// Shows the hits, heals and misses of a battle as numbers over their units. What a unit takes from one blow adds up to one number. The
/// numbers are its children.
/// </summary>
public class UIBloodNumPlayControl : Component
{
    /// <summary>Every panel made so far; a hidden one is free.</summary>
    public readonly List<PlayTips> m_pool = [];

    /// <summary>Null outside battles.</summary>
    public static UIBloodNumPlayControl? Instance { get => field.Alive() ? field : null; private set; }

    public void play(bool isDazhao, int damageType, float valueF, int specialType, Role? target)
    {
        var hit = new PlayTipsInfo(isDazhao, damageType, (int)MathF.Ceiling(valueF), specialType, target);
        if (TemplateFor(hit) == null) return;
        var before = m_pool.Find(number => number.GivesWayTo(hit));
        var (sum, aside) = before is { IsFading: false } ? (before.m_Info!.With(hit), before.m_place.Aside) : (hit, null);
        before?.ReSet();
        var template = TemplateFor(sum)!;
        var panel = m_pool.Find(spare => spare.isFinished && spare.Node.Name.StartsWith(template)) ?? Make(template);
        panel?.SetValue(sum, aside);
        Report(hit);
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

    private static void Report(PlayTipsInfo hit)
    {
        if (hit.targe is not { } target || hit.damageType == (int)PlayTipsDamageType.recover) return;
        var feats = VictoryModuleVo.Instance;
        if (hit.specialType != (int)PlayTipsType.miss)
        {
            feats.Cheak001(target, hit);
            feats.Cheak013(target, hit);
            feats.Cheak014(target, hit);
            feats.Cheak022(target, hit);
        }
        feats.Cheak042Add(target, hit);
        if (target.foeControl is not { } unit) return;
        PVEObjectsManager.Instance.CountStruck(target);
        // A hit is shown before it is taken.
        if (unit.Row()?.Hp <= hit.value)
        {
            feats.Cheak025(target, hit);
            feats.Cheak029(target, hit);
        }
        unit.AttackedTimer();
    }

    private PlayTips? Make(string template)
    {
        if (ResourcesManager.Load(template)?.Get<PlayTips>() is not { } panel) return null;
        panel.Parent(Node);
        m_pool.Add(panel);
        return panel;
    }
}
