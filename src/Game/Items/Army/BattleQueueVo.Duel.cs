namespace Lantern.Game.Items;

// The duel with a friend for which the player lines up.
public partial class BattleQueueVo
{
    /// <summary>The formation screen prepares a duel.</summary>
    public bool isFriendPK;

    /// <summary>The fight is a duel, which counts for nothing.</summary>
    [Lasts(One.Login)] public bool isFriendPVP;

    /// <summary>The server's number for the duel.</summary>
    public int PKid;

    /// <summary>Opens the formation screen for a duel, and closes what the player has open.</summary>
    public void LineUpForDuel()
    {
        isFriendPK = false;
        UIManager.Instance.CloseAll(screen => !screen.StaysBehind);
        UIManager.Instance.RemoveThePanel(UIBaseType.TipsBox);
        UIManager.Instance.RemoveThePanel(UIBaseType.QuestionView);
        isFriendPK = true;
        DispatchMethod.dispatchEvent(ArmyEvents.Add_BattleQueueModel);
    }
}
