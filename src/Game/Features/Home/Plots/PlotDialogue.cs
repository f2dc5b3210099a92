namespace Lantern.Game.Features.Home;

/// <summary>The older conversation window, of which only one is open at a time. A tap goes to the next line.</summary>
public class PlotDialogue : UIBaseView
{
    private const string Template = "PlotDialogue@01";

    [Lasts(One.Login)] private static PlotDialogue? curr;

    [Bound] public DialogueArea area = null!;

    /// <summary>Called with the number of the last line once that has been read.</summary>
    public Action<int, bool>? callFunc;

    public int curDialogueId, curDialogueIndex, endDialogueIndex;
    public bool isZhcn = TipLanguage.IsChinese;

    private DialogueDBNode _row = null!;

    public PlotDialogue() => m_UIBaseType = UIBaseType.DialogueView;

    /// <summary>Replaces the open window by a new one; answers null for a conversation that does not exist.</summary>
    public static PlotDialogue? Create(int dialogueId)
    {
        if (curr.Alive()) curr.Node.Destroy();
        if (ConfigManager.Instance.GetAllDialogueDBNode().GetValueOrDefault(dialogueId) is not { } row) return null;
        curr = ResourcesManager.Load(Template)?.Get<PlotDialogue>();
        if (curr != null) (curr.curDialogueId, curr._row) = (dialogueId, row);
        return curr;
    }

    /// <summary>The window of that conversation, open or new.</summary>
    public static PlotDialogue? getCurr(int dialogueId) => curr.Alive() && curr.curDialogueId == dialogueId ? curr : Create(dialogueId);

    /// <summary>Shows the lines from one up to and including another.</summary>
    public void Play(int begIdx, int endIdx)
    {
        (curDialogueIndex, endDialogueIndex) = (begIdx, Math.Min(endIdx, _row.iconIdList.Count - 1));
        Node.Shown = true;
        area.Say(_row, curDialogueIndex, isZhcn);
    }

    [Op]
    public void OnClickFrame()
    {
        if (curDialogueIndex < endDialogueIndex)
        {
            area.Say(_row, ++curDialogueIndex, isZhcn);
            return;
        }
        Node.Shown = false;
        callFunc?.Invoke(endDialogueIndex, true);
    }

    [Op]
    public void OnClickChangeLanguage()
    {
        TipLanguage.IsChinese = isZhcn = !isZhcn;
        area.Say(_row, curDialogueIndex, isZhcn);
    }

    protected override void OnHidden() => DialogueArea.Hush();
}
