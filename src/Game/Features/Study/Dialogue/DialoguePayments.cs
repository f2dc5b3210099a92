namespace Lantern.Game.Features.Study;

/// <summary>What coins buy in the companion's dialogue.</summary>
public enum DeductGoldType { None, UnlockNote, SkipRepeat }

/// <summary>The payments of the companion's dialogue, one at a time; the reply is heard even when the chat has closed.</summary>
public static class DialoguePayments
{
    private const int Paid = 1000, PriceRow = 159;

    /// <summary>The payment that waits for its reply.</summary>
    [Lasts(One.Login)] public static DeductGoldType thisDeductGoldType;

    /// <summary>What a note or a skipped reading costs now. A player with fewer coins pays what he has.</summary>
    public static int Price =>
        Math.Min(ConfigManager.Instance.GetConfigureNode(PriceRow)?.AsInt ?? 0, RoleManager.Instance.GetGold());

    /// <summary>False while another payment is under way.</summary>
    public static bool Ask(DeductGoldType kind, int nodeId)
    {
        if (thisDeductGoldType != DeductGoldType.None) return false;
        thisDeductGoldType = kind;
        RoleManager.Request(StudyCommand.CS_DialogueGoldDeduct, (int)kind, nodeId);
        return true;
    }

    public static void OnDeductGold(Reply reply)
    {
        var (kind, id) = (thisDeductGoldType, reply.Int("dialogueID"));
        thisDeductGoldType = DeductGoldType.None;
        if (reply.Int("code") != Paid) MyDebug.Log("金币不足扣除失败");
        else if (kind == DeductGoldType.SkipRepeat) DispatchMethod.dispatchEvent(StudyCommand.CC_RecordSkipSuccess, id);
        else if (kind == DeductGoldType.UnlockNote && (ChatDaze.DialogueCheckList[id] = true))
            DispatchMethod.dispatchEvent(StudyCommand.CC_ChatNoteSuccess, id);
    }
}
