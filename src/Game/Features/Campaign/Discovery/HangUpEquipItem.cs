namespace Lantern.Game.Features.Campaign;

/// <summary>Shows the artifact that goes along, or says that there is none.</summary>
public class HangUpEquipItem : UIBasePanel
{
    [Bound] public Picture m_icon = null!, m_bg = null!;
    [Bound] public Label m_name = null!, m_description = null!;
    [Bound] public Node m_equip = null!, m_null = null!;

    protected override void RegistEvent() => Listen(HangUpModule.UI_EquipItem, _ => OnInit());

    protected override void OnInit()
    {
        var artifact = HangUpModeleVo.Instance.GetEquipItem;
        (m_equip.Shown, m_null.Shown) = (artifact != null, artifact == null);
        if (artifact == null) return;
        (m_icon.Image, m_bg.Name) = (GoodsLook.Icon(artifact.Item), artifact.backgroundColor);
        (m_name.Text, m_description.Text) = (artifact.name, artifact.ItemDes);
    }
}
