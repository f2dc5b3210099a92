namespace Lantern.Game.Battle.Units;

// What a unit says: when its life runs low, when a task asks, and its riddles.
public partial class FoeControl
{
    /// <summary>The next of the level node's riddles.</summary>
    public int curMystery;

    /// <summary>Life percent, chance and bubble id of the lines not yet said, highest percent first.</summary>
    private List<List<int>>? BubbleInfos;

    /// <summary>The values that the last riddle was filled with.</summary>
    public string? MysteryParameter =>
        Foe_Data_LevelNode is { } node ? node.mysteryParams.ElementAtOrDefault(node.mysteryRandomIndex) : null;

    private static BubbleControl Bubbles => BubbleControl.Instance;

    /// <summary>Says the line for the lowest life percentage that the unit has fallen below, and drops those for higher ones.</summary>
    public void checkBubble()
    {
        if (role is not { roleHpPersent: > 0 } || foeData?.basic_FoeData is not { } row) return;
        BubbleInfos ??= [.. row.GetBubbleInfo().OrderByDescending(info => info[0])];
        var index = BubbleInfos.FindLastIndex(info => role.roleHpPersent * 100 < info[0] && Chance.Int(0, 100) <= info[1]);
        if (index < 0) return;
        Bubbles.ShowRoleBubble(role, BubbleInfos[index][2]);
        BubbleInfos.RemoveRange(0, index + 1);
    }

    public void talkByBubbleID(int bubbleID) => Bubbles.ShowRoleBubble(role, bubbleID);

    /// <summary>Shows the riddle at that index, or the next one when it is below 0.</summary>
    public void showMysteryContext(float showTime, int index, bool isAdd)
    {
        if (Foe_Data_LevelNode is not { } node) return;
        if (index >= 0 || curMystery >= node.mystery.Count) curMystery = Math.Max(index, 0);
        if (curMystery >= node.mystery.Count || ConfigManager.Instance.GetBubbleDBNode(node.mystery[curMystery]) is not { } row) return;

        var text = BubbleControl.TextOf(row);
        if (node.mysteryParams.Count > 0)
        {
            var isOpen = text.Contains("{0}");
            node.mysteryRandomIndex = isOpen ? Chance.Int(0, node.mysteryParams.Count) : curMystery;
            if (isOpen) text = string.Format(text, MysteryParameter!.Split('_'));
        }
        Bubbles.ShowDialogueBubble(role, text, showTime, row.Bgm, isPlot: true);
        if (isAdd) curMystery++;
    }

    public void rotateAndScaleMysteryContext(Vector3 rotate, Vector3 rotateStep, Vector3 scale, Vector3 scaleStep, bool isCenter)
    {
        Bubbles.RotateDialogueBubble(role, rotate, rotateStep, isCenter);
        Bubbles.ScaleDialogueBubble(role, scale, scaleStep, isCenter);
    }

    public void showPanel() => Bubbles.showPanel(role);

    public void hidePanel() => Bubbles.hidePanel(role);
}
