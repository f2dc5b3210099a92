namespace Lantern.Game.BattleUi;

/// <summary>On a partner of the bench who could come along at once: brings him along.</summary>
public class BringAlongButton : Component
{
    private string _uuid = "";

    /// <summary>Shows the button on a partner's card, or hides it while there is no link for him.</summary>
    public static void Show(Node card, string uuid)
    {
        var isPossible = SoulMasterVo.Instance.CouldComeAlong(uuid);
        var button = card.Below<BringAlongButton>(hidden: true).FirstOrDefault();
        if (button == null && !isPossible) return;
        button ??= GoodsLook.Make<BringAlongButton>("BringAlong@01", card);
        (button._uuid, button.Node.Shown) = (uuid, isPossible);
    }

    [Op] public void OnBringAlong() => BattleViewUtility.BringAlong(_uuid);
}
