namespace Lantern.Game.Features.Campaign;

/// <summary>What every sweep button checks before it asks for a sweep of the current level.</summary>
public static class Sweeps
{
    public const int Ticket = 400008;
    private const int NoFightsText = 170034, NoTicketsText = 170035;
    private const float CoolDown = 2;

    /// <summary>The most runs of one sweep.</summary>
    public static int raidnum =>
        int.TryParse(ConfigManager.Instance.GetConfigureNodeByName("MaxSweep")?.parameter, out var most) ? most : 0;

    private static LevelData Level => LevelSelectModelVo.Instance.RecordOf(LevelSelectModelVo.Instance.getCurrentLevelId());
    private static int Tickets => BagVo.Instance.GetGoodsNum(Ticket);

    /// <summary>How many runs "sweep several" asks for.</summary>
    public static int GetLeftSweepTimes() => Math.Min(raidnum, Level.FightsLeft);

    /// <summary>The cooldown that all sweep buttons of a page share.</summary>
    public static CoolDownTool GateOf(Component page) => page.Node.Need<CoolDownTool>().SetCoolDownTime(CoolDown);

    public static void Ask(LevelSelectModelVo.SweepType type)
    {
        var left = GetLeftSweepTimes();
        var runs = type == LevelSelectModelVo.SweepType.One ? 1 : left;
        if (left >= 1 && Tickets >= runs)
        {
            DispatchMethod.dispatchEvent(CampaignEvents.CS_Progress, runs);
            return;
        }
        DispatchMethod.dispatchEvent(RhythmEvents.SOUND_UI, UISoundType.Deficiency);
        Tips.CreateTipsText(Level.GetText(left < 1 ? NoFightsText : NoTicketsText));
    }
}
