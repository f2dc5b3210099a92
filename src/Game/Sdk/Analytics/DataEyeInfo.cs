namespace Lantern.Game.Sdk;

/// <summary>Gold, diamonds, arena coin, guild contribution, stamina, exchange gold, time share. The name is the reported text.</summary>
public enum DataEyeCoinType { 金币, 钻石, 竞技币, 个人贡献, 体力, 推广币, 时长占比 }

/// <summary>The kinds of play period: idle, arena, level, expedition, guild war.</summary>
public enum TimeProportion { 挂机, PVP, PvE, 远征, 工会战 }

/// <summary>The names of currencies in payment reports.</summary>
public static class CurrencyType
{
    public const string Gold = "Gold", Diamond = "Diamond", PhysicalPower = "PhysicalPower", CNY = "CNY";
}

/// <summary>What analytics must remember of the player between two reports. It does nothing while analytics is off.</summary>
public partial class DataEyeInfo
{
    private const string ClockName = "DataEyeInfoLoopTitle";

    /// <summary>The last known balances.</summary>
    public int m_gold, m_Gem, m_ArenaCoin, m_Power, m_GuildContributton, m_ExchangeGold;
    /// <summary>Goes with every coin and item report until it is replaced.</summary>
    public DataEyeReasonType m_DataEyeReasonType;
    public bool isPVE;
    /// <summary>Seconds of the present play period.</summary>
    public int m_Timer;
    public TimeProportion m_current;

    public static DataEyeInfo Current { get; } = new();

    private static bool IsOn => AppConfig.Instance.isDateEye;
    private static RoleManager Player => RoleManager.Instance;
    private static string Level => $"{LevelSelectModelVo.Instance.getCurrentLevelId()}";

    public void LoginInit()
    {
        if (!IsOn) return;
        (m_gold, m_Gem, m_Power) = (Player.GetGold(), Player.GetMoney(), Player.GetPower());
        m_ArenaCoin = Player.GetAttrValue(PropIDType.PLAYER_ARENA_COIN);
        m_GuildContributton = Player.GetAttrValue(PropIDType.PLAYER_GUILDCONTRIBUTION);
        m_ExchangeGold = Player.GetAttrValue(PropIDType.PLAYER_EXCHANGE_GOLD);
        TriggerTimes(TriggerType.登陆触发次数);
    }

    public void ChangeGold() => Change(ref m_gold, Player.GetGold(), DataEyeCoinType.金币);
    public void ChangeGem() => Change(ref m_Gem, Player.GetMoney(), DataEyeCoinType.钻石);
    public void ChangPower() => Change(ref m_Power, Player.GetPower(), DataEyeCoinType.体力);
    public void ChangeArenaCoin() => Change(ref m_ArenaCoin, Player.GetAttrValue(PropIDType.PLAYER_ARENA_COIN), DataEyeCoinType.竞技币);

    public void ChangeGuildContributton() =>
        Change(ref m_GuildContributton, Player.GetAttrValue(PropIDType.PLAYER_GUILDCONTRIBUTION), DataEyeCoinType.个人贡献);

    public void ChangeExchangeGold() =>
        Change(ref m_ExchangeGold, Player.GetAttrValue(PropIDType.PLAYER_EXCHANGE_GOLD), DataEyeCoinType.推广币);

    public void SetReason(DataEyeReasonType type)
    {
        if (IsOn) m_DataEyeReasonType = type;
    }

    public void TriggerTimes(TriggerType type) => SDKDataManager.Eye("eventCount", $"{type}");
    public void TriggerTimesFormID(TriggerFormIdType type, object id) => SDKDataManager.Eye("eventLabel", $"{type}", $"{id}");

    /// <summary>Counts the event once for each partner and soldier that stands in the line-up.</summary>
    public void TriggerTimesFromMyTeam(TriggerFormIdType type)
    {
        var team = SoulMasterVo.Instance.mainSkills.Select(slot => BagVo.Instance.GetGoodsVO(slot.UUID)).OfType<PartnerInfo>();
        foreach (var unit in team) TriggerTimesFormID(type, unit.goodsID);
    }

    /// <summary>Sets the reason of what is about to change, and counts the action.</summary>
    public void Count(DataEyeReasonType reason, TriggerType trigger)
    {
        SetReason(reason);
        TriggerTimes(trigger);
    }

    public void startLevel() => ReportLevel(running: true, SDKDataManager.StartLevel);
    public void FinishLevel() => ReportLevel(running: false, SDKDataManager.FinishLevel);
    public void FailLevel() => ReportLevel(running: false, level => SDKDataManager.FailLevel(level, "关卡结算挑战失败"));
    public void QuitLevel() => ReportLevel(running: false, level => SDKDataManager.FailLevel(level, "退出关卡"));

    /// <summary>The session ends; a level still running counts as broken off.</summary>
    public void Quit()
    {
        if (isPVE) ReportLevel(running: true, level => SDKDataManager.FailLevel(level, "关卡中掉线"));
    }

    public void startTimer()
    {
        if (!IsOn) return;
        shop();
        OutCurrent();
        LoopListener.getInstance.addTimeLoopListener(ClockName, 1, loop, 0);
    }

    /// <summary>Stops the clock of the play period.</summary>
    public void shop()
    {
        if (IsOn) LoopListener.getInstance.removeTimeLoopListener(ClockName, loop);
    }

    public void loop(object? obj)
    {
        if (IsOn) m_Timer++;
    }

    public void EnterCurrent(TimeProportion type)
    {
        if (IsOn) (m_current, m_Timer) = (type, 0);
    }

    public void OutCurrent() => EnterCurrent(TimeProportion.挂机);

    private void Change(ref int known, int current, DataEyeCoinType coin)
    {
        if (!IsOn) return;
        var change = (long)current - known;
        if (change > 0) SDKDataManager.GainCoin(m_DataEyeReasonType, coin, change, current);
        if (change < 0) SDKDataManager.LostCoin(m_DataEyeReasonType, coin, -change, current);
        known = current;
    }

    private void ReportLevel(bool running, Action<string> report)
    {
        if (!IsOn) return;
        isPVE = running;
        report(Level);
    }
}
