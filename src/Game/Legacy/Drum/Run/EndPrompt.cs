namespace Lantern.Game.Legacy.Drum;

/// <summary>After three losses in a row on one play it proposes a better kind of unit.</summary>
public class EndPrompt : Component
{
    private const int Nobody = -1, PromptFrom = 2, TopLevel = 3;

    private static int lostNumber = -1, lostCount;

    /// <summary>The kind proposed for an upgrade, as the shop counts them (0 to 2); -1 for none.</summary>
    public static int toUpdatePlayer = Nobody;

    public static bool canToAdd => toUpdatePlayer != Nobody;

    [Bound] public Node endPrompt = null!, lostobject = null!;
    [Bound] public List<Node> showPlayer = [];

    private GUICamera guiCamera = null!;

    public void GameEnd(int state)
    {
        if (state != GUICamera.Lost) return;
        if (ZGameClass.level != lostNumber)
        {
            (lostNumber, lostCount) = (ZGameClass.level, 0);
            return;
        }
        if (++lostCount >= PromptFrom) toUpdatePlayer = Proposal();
    }

    public void ShowEnd()
    {
        if (!canToAdd) return;
        (endPrompt.Shown, lostobject.Shown) = (true, false);
        ChangeShowPlayer(toUpdatePlayer);
    }

    public void ChangeShowPlayer(int kind)
    {
        for (var i = 0; i < showPlayer.Count; i++) showPlayer[i].Shown = i == kind;
    }

    /// <summary>Opens the shop, which trains the kind.</summary>
    [Op] public void ButtonUpdate() => guiCamera.OpenShop();

    [Op]
    public void ButtonCanel()
    {
        toUpdatePlayer = Nobody;
        (endPrompt.Shown, lostobject.Shown) = (false, true);
    }

    protected override void OnMade()
    {
        toUpdatePlayer = Nobody;
        guiCamera = DrumBox.Find<GUICamera>()!;
        guiCamera.GameEndEvent += GameEnd;
    }

    // Of the kinds that took part, the most numerous that can still be upgraded.
    private int Proposal()
    {
        var updatePlayer =
            from kind in guiCamera.sceneStart.PlayerCount.Where(kind => kind > 0).GroupBy(kind => kind)
            where ZGameClass.GetPlayerLevel(kind.Key) < TopLevel
            orderby kind.Count() descending
            select kind.Key - 1;
        return updatePlayer.FirstOrDefault(Nobody);
    }
}
