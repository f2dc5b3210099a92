namespace Lantern.Game.BattleUi;

/// <summary>The background of a relayed fight: one picture for each kind of fight, which stays before the camera.</summary>
public class BattlePvpBackgroundRegister : Component
{
    public const string Template = "BattlePvpBackground@01";
    public const string ChangeBackground = BattleUiEvents.BattlePvpBackgroundRegisterChangeBackground;

    private const float FadeSeconds = 5;

    public Image? m_Scene_PVP, m_Scene_Guild, m_Scene_Expedition, m_Scene_Expedition_TopBG;

    [Bound] public Picture m_meshRenderer = null!;

    /// <summary>Hangs over the upper edge of an expedition's background.</summary>
    [Bound] public Picture m_TopBg = null!;

    /// <summary>The onlookers, who do not come along on an expedition.</summary>
    [Bound] public Node crowd = null!;

    protected override void OnMade()
    {
        DispatchMethod.registerEvent(ChangeBackground, Show);
        crowd.Shown = GameData.CurrentScene != FightType.Expedition;
        (m_TopBg.Node.Shown, m_TopBg.Image) = (!crowd.Shown, m_Scene_Expedition_TopBG);
        Show(GameData.CurrentScene switch
        {
            FightType.PVP => m_Scene_PVP,
            FightType.Guild => m_Scene_Guild,
            FightType.Expedition => m_Scene_Expedition,
            _ => null,
        });
    }

    protected override void OnLate()
    {
        if (ScreenElements.getInstance?.mCameraMove is { } camera) Node.Position = Node.Position with { X = camera.Node.Position.X };
    }

    private void Show(object? picture)
    {
        if (picture is not Image image) return;
        if (m_meshRenderer.Image != null)
        {
            // The old picture fades out in front of the new one.
            var old = m_meshRenderer.Node.Copy(Node);
            old.FadeTo(0, FadeSeconds);
            old.Destroy(FadeSeconds);
        }
        m_meshRenderer.Image = image;
    }
}
