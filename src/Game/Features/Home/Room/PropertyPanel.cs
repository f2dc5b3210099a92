namespace Lantern.Game.Features.Home;

/// <summary>Taps on the companion. One makes him talk; quick ones pet him, and he grows at the speed that the server grants.</summary>
public class PropertyPanel : HomePiece
{
    /// <summary>While it is set, the tutorial wants this node tapped and no other.</summary>
    [Lasts(One.Login)] public static Node? chooseOjbect;

    /// <summary>By speed level: the longest gap between two taps that earns it.</summary>
    public Dictionary<int, float> SpeedDict = [];
    public float max_speed_time;

    /// <summary>The real time of the last tap; -1 for none.</summary>
    public float consecutiveClickTime = -1;

    [Bound] public Node heart = null!;

    private bool _isStreak;

    [Op]
    public void OnClick()
    {
        if (chooseOjbect.Alive() && chooseOjbect != Node) return;
        var (figure, gap) = (Node.Get<CompanionFigure>()!, consecutiveClickTime < 0 ? float.MaxValue : Now.Real - consecutiveClickTime);
        consecutiveClickTime = Now.Real;
        if (gap >= max_speed_time || Companion.IsAsleep || Companion.IsSick)
        {
            figure.Chat();
            return;
        }

        // Sent after the tap has ended: while a tap waits for the server, further taps there are ignored, and petting must go on.
        if (!_isStreak) Later(() => UpdateClickSpeed(SpeedDict.Where(level => gap < level.Value).Max(level => level.Key)), 0);
        if (!figure.IsActing) figure.Act("giggle", "love", max_speed_time);
        heart.Shown = true;
        heart.Below<Tween>().ForEach(tween => tween.Restart());
    }

    protected override void OnMade()
    {
        foreach (var entry in ConfigManager.Instance.GetConfigureNodeByName("growClickSpeed")!.parameter.Split(','))
        {
            var level = entry.Split('|');
            var gap = float.Parse(level[1], System.Globalization.CultureInfo.InvariantCulture);
            (SpeedDict[int.Parse(level[0])], max_speed_time) = (gap, Math.Max(max_speed_time, gap));
        }
    }

    protected override void OnShown() => Hear(HomeEvents.SC_ContinuousClickUpdateXP_Ret, OnClickUpdate);

    protected override void OnHidden()
    {
        base.OnHidden();
        if (_isStreak) UpdateClickSpeed(0);
    }

    protected override void OnFrame()
    {
        if (_isStreak && Now.Real > consecutiveClickTime + max_speed_time) UpdateClickSpeed(0);
    }

    private static void OnClickUpdate(object? reply) =>
        DispatchMethod.dispatchEvent(HomeEvents.CC_Hero_Exp_Speed,
            reply is List<object> and [var level, ..] ? CommonTool.ToInt32(level) : 0);

    private void UpdateClickSpeed(int level)
    {
        _isStreak = level > 0;
        RoleManager.Request(HomeEvents.CS_ContinuousClickUpdateXP, level);
    }
}
