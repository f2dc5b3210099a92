namespace Lantern.Game.Features.Campaign;

/// <summary>What every sweep button checks before it asks for a sweep of the current level.</summary>
public static class Sweeps
{
    public const int Ticket = 400008;
    private const int NoFightsText = 170034, NoTicketsText = 170035, NoStaminaText = 9035;
    private const float CoolDown = 2;

    /// <summary>The most runs of one sweep.</summary>
    public static int raidnum => int.TryParse(ConfigManager.Instance.GetConfigureNodeByName("MaxSweep")?.parameter, out var most) ? most : 0;

    private static LevelData Level => LevelSelectModelVo.Instance.RecordOf(LevelSelectModelVo.Instance.getCurrentLevelId());
    private static int Tickets => BagVo.Instance.GetGoodsNum(Ticket);
    private static int Affordable => RoleManager.Instance.GetPower() / Math.Max(Level.levelNode?.cost ?? 0, 1);

    /// <summary>How many runs the fights left, the tickets and the stamina are good for.</summary>
    public static int GetLeftSweepTimes() => new[] { raidnum, Level.FightsLeft, Tickets, Affordable }.Min();

    /// <summary>The gate that all sweep buttons of a page share.</summary>
    public static CoolDownTool GateOf(Component page) => page.Node.Need<CoolDownTool>().SetCoolDownTime(CoolDown);

    public static void Ask(LevelSelectModelVo.SweepType type)
    {
        var runs = GetLeftSweepTimes();
        if (runs > 0)
        {
            DispatchMethod.dispatchEvent(CampaignEvents.CS_Progress, type == LevelSelectModelVo.SweepType.One ? 1 : runs);
            return;
        }
        DispatchMethod.dispatchEvent(RhythmEvents.SOUND_UI, UISoundType.Deficiency);
        Tips.CreateTipsText(Level.GetText(Level.FightsLeft < 1 ? NoFightsText : Tickets < 1 ? NoTicketsText : NoStaminaText));
    }
}
