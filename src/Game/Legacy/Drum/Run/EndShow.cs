namespace Lantern.Game.Legacy.Drum;

/// <summary>The page at the end of a run. A winner's slides in and then shows the prize; a loser's fades in.</summary>
public class EndShow : Component
{
    private const float LossShownFrom = 0.4f;

    [Bound] public Node page = null!, showObject = null!, winText = null!, lostObject = null!, lostMaterial = null!;

    /// <summary>Shown for a run in fever from first to last: its words, the cup instead of the purse, and flying coins.</summary>
    [Bound] public Node allFerverObject = null!, allFerverBg = null!;
    [Bound] public Label allFerverText = null!;

    /// <summary>How many commands in a row; and, for a run in fever, that none was missed.</summary>
    [Bound] public Label hitcount = null!, hitall = null!;
    [Bound] public Picture fever_normal = null!;
    [Bound] public FlyingCoins ShowGold = null!;

    /// <summary>The places between which the page slides.</summary>
    public List<ObjectState> showState = [];

    public float speed = 2.5f;

    private EndPrompt endPrompt = null!;
    private int showIndext;
    private float addIndext, addMaterialIndext;
    private bool isShow, isChange;

    private static bool HasWon => ZGameClass.GameState == GUICamera.Won;

    public void Show()
    {
        (isShow, addIndext, showIndext) = (true, 0, 0);
        page.Shown = true;
        showObject.Position = showState[0].position;
        lostMaterial.Alpha = 0;
        DrumBox.Find<GUICamera>()!.gamePanel.Shown = false;
    }

    protected override void OnMade() => endPrompt = Node.Get<EndPrompt>()!;

    protected override void OnFrame()
    {
        if (!isShow) return;
        if (HasWon) Slide();
        else Darken();
    }

    private void Slide()
    {
        if (showIndext + 1 >= showState.Count) return;
        addIndext = Math.Min(1, addIndext + Now.GameStep * speed);
        showObject.Position = Vector3.Lerp(showState[showIndext].position, showState[showIndext + 1].position, Ease.OutCubic.At(addIndext));
        if (addIndext < 1) return;
        (addIndext, speed) = (0, 1);
        if (showIndext++ == 0) ToNextTime();
    }

    private void Darken()
    {
        addMaterialIndext = Math.Min(1, addMaterialIndext + Now.GameStep);
        lostMaterial.Alpha = addMaterialIndext;
        if (isChange || addMaterialIndext < LossShownFrom) return;
        isChange = lostObject.Shown = true;
        endPrompt.ShowEnd();
    }

    private void ToNextTime()
    {
        winText.Shown = true;
        var hasCup = ZGameClass.levelFerverUnlock == 1;
        fever_normal.Name = hasCup ? "cup" : "money";
        fever_normal.NativeSize();
        allFerverObject.Shown = allFerverBg.Shown = hitall.Node.Shown = hasCup;
        hitcount.Node.Shown = !hasCup;
        hitcount.Text = DisplayLanguage.Pick("最长连击", "Best combo") + $" ×{DrumBox.Find<PlayerControl>()!.maxferverCount + 1}";
        if (!hasCup) return;
        ZGameClass.setFerverLevelKeys2($"{ZGameClass.level}", 1);
        var line = !MainCamera.isFerverAddGold ? 0 : ZGameClass.GetSwapRate() == 0.5f ? 2 : 1;
        allFerverText.Text = DrumText.Part(DrumText.CupText, line);
        if (MainCamera.isFerverAddGold) ShowGold.Launch(fever_normal.Node.WorldPosition);
    }
}
