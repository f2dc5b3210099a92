using System.Globalization;

namespace Lantern.Game.Debug;

/// <summary>A developer's buttons, shown from the login on while the root's test switch is set.</summary>
public class TestPanel : Component
{
    public const string Path = "TestPanel@01";

    private const string Group = "测试面板";

    [Bound] public Node m_go = null!;
    [Bound] public TextInput m_guide = null!, m_step = null!, m_tenths = null!;

    private (int Guide, double Step)? Place =>
        int.TryParse(m_guide.Text, out var guide) && double.TryParse(m_step.Text, CultureInfo.InvariantCulture, out var step)
            ? (guide, step)
            : null;

    public static void Open() => ResourcesManager.Load2(Group, Path)?.Put(UIManager.Instance.UIRoot);

    [Op] public void BtnColseView() => Node.Destroy();
    [Op] public void BtnLostGold2() => AppConfig.Instance.isTestPanle = false;
    [Op] public void BtnLostGem4() => DispatchMethod.dispatchEvent(WorldEvents.CS_PlayerLoaded);
    [Op] public void BtnSetLevel5() => DispatchMethod.dispatchEvent(AppConfig.VERSION_CHECK);

    /// <summary>Runs the tutorial from the place typed.</summary>
    [Op]
    public void BtnGetGold1()
    {
        if (Place is not var (guide, step)) return;
        GuideVo.Instance(0).SaveGuideData(guide, step);
        BtnLostGold2();
    }

    /// <summary>Has the server keep the place typed.</summary>
    [Op]
    public void BtnSetLevel6()
    {
        if (Place is var (guide, step)) DispatchMethod.dispatchEvent(StoryEvents.CS_SaveGuideInfo, new List<object> { guide, step, 1 });
    }

    /// <summary>Sets the speed of the game, typed in tenths.</summary>
    [Op]
    public void BtnGetGem3()
    {
        if (int.TryParse(m_tenths.Text, out var tenths) && tenths >= 0) Now.Scale = tenths / 10f;
        BtnLostGold2();
    }

    protected override void OnFrame() => m_go.Shown = AppConfig.Instance.isTestPanle;
}
