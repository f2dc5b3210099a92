namespace Lantern.Game.Features.Campaign;

/// <summary>Announces that something rare lies in the chest. It is opened with the quality of the find.</summary>
public class AdventureSpecialDropPanel : UIBaseView
{
    /// <summary>The light of each quality, from the lowest that counts as rare.</summary>
    [Bound] public List<Node> lights = [];

    [Op]
    public void OnClickOpen()
    {
        UIManager.Instance.OpenPanel(UIConfig.AdventurePanel);
        Node.Destroy();
    }

    protected override void OnAwake() => m_UIBaseType = UIBaseType.AdventureSpecialDropPanel;

    protected override void OnInit()
    {
        if (_data is not int quality) return;
        foreach (var (place, light) in lights.Index()) light.Shown = quality == AdventureView.SpecialQualityThreshould + place;
        AudioManager.Instance.PlaySound(AudioType.Sound_UI, "afk_surprise_01_001");
    }
}
