namespace Lantern.Game.Features.Army;

/// <summary>A unit's figure, with its name, stars, level and power.</summary>
public class MercenaryStand : Component
{
    private const float EffectSeconds = 0.9f;

    /// <summary>The height from the soles to the name. A taller figure, such as one with a flag, is made smaller.</summary>
    private const float Room = 250;

    [Bound] public Label m_LabelName = null!, m_LabelLevel = null!, m_LabelPower = null!, m_LabelTargetLocation = null!;
    [Bound] public Picture m_IconProfession = null!, m_IconQuality = null!;
    [Bound] public Grid m_Stars = null!;
    [Bound] public Node m_ModelPos = null!, m_EffectPos = null!, previous = null!, next = null!;

    /// <summary>Says that no blow throws the unit into the air.</summary>
    [Bound] public Node m_Heavy = null!;

    /// <summary>The dark places behind the stars. Heroes have no stars here.</summary>
    [Bound] public Node m_StarsBg = null!;

    private Node? m_NPCModel;
    private string m_ModelPath = "";

    public void Show(BattleQueueBaseVO unit)
    {
        if (unit.monsterDBNode is not { } row) return;
        (m_LabelName.Text, m_LabelLevel.Text, m_LabelPower.Text) = (unit.Name, $"Lv{unit.level}", CommonFunction.ChangeNumber(unit.power));
        (m_IconProfession.Name, m_IconQuality.Name) = (row.vocationTypeName, MonsterDBNode.SignOf(unit.quality));
        PartnerViewUtility.LoadVocationByPartnerId(row.id, m_LabelTargetLocation);
        BattleQueueNPCItem.ShowStars(m_Stars, unit);
        (m_StarsBg.Shown, m_Heavy.Shown) = (!unit.isHero, row.Mass < 0);

        var path = CommonTool.getRoleResID(row.modelID);
        if (path == m_ModelPath) return;
        m_NPCModel?.Destroy();
        (m_ModelPath, m_NPCModel) = (path, Content.Make(path, m_ModelPos));
        if (m_NPCModel is not { } puppet) return;
        puppet.LayerAll(m_ModelPos.Layer);
        if (Area.Around(puppet, puppet) is { } box) puppet.Scale *= Math.Min(Room / (box.Top * m_ModelPos.Scale.Y), 1);
    }

    public void Celebrate(string effect)
    {
        foreach (var old in m_EffectPos.Children.ToList()) old.Destroy();
        if (Content.Make(effect, m_EffectPos) is not { } made) return;
        made.LayerAll(m_EffectPos.Layer);
        CommonTool.Destroy(made, EffectSeconds);
    }
}
