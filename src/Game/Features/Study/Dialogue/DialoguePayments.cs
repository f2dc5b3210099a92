namespace Lantern.Game.Features.Study;

/// <summary>What coins buy in the companion's dialogue.</summary>
public enum DeductGoldType { None, UnlockNote, SkipRepeat }

/// <summary>The payments of the companion's dialogue, one at a time; the reply is heard even when the chat has closed.</summary>
public static class DialoguePayments
{
    private const int Paid = 1000;

    /// <summary>The payment that waits for its reply.</summary>
    [Lasts(One.Login)] public static DeductGoldType thisDeductGoldType;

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
        if (reply.Int("code") != Paid) Tips.CreateTipsText(DisplayLanguage.Pick("铜钱不够，打一场再来。", "Not enough coins. Win a fight first."));
        else if (kind == DeductGoldType.SkipRepeat) DispatchMethod.dispatchEvent(StudyCommand.CC_RecordSkipSuccess, id);
        else if (kind == DeductGoldType.UnlockNote && (ChatDaze.DialogueCheckList[id] = true))
            DispatchMethod.dispatchEvent(StudyCommand.CC_ChatNoteSuccess, id);
    }
}
