namespace Lantern.Game.Features.SoulMaster;

/// <summary>The bubble about one seal. Its data is the seal's id and its world position.</summary>
public class WeaponSoulSealTips : UIBaseView
{
    private const int NamesText = 11500038;
    private const float Aside = 110, Above = 84;

    [Bound] public Node nodeContent = null!;
    [Bound] public Label m_LabelDetial = null!, m_SatmpName = null!;
    [Bound] public Picture m_Icon = null!;

    [Op] public void OnClick() => Node.Destroy();

    protected override void OnAwake() => m_UIBaseType = UIBaseType.WeaponSoulSealTips;

    protected override void OnInit()
    {
        var (stampId, seal) = ((int, Vector3))_data!;
        if (ConfigManager.Instance.GetWeaponSoulStampDBNode(stampId) is not { } stampDB) return;
        m_Icon.Name = $"seal-{stampDB.Type}";
        m_SatmpName.SetText(NamesText, stampDB.Type - 1);
        m_LabelDetial.SetText(stampDB.UnlockTxt);
        nodeContent.WorldPosition = seal;
        nodeContent.Position += new Vector3(seal.X > 0 ? -Aside : Aside, Above, 0);
    }
}
