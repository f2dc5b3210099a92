namespace Lantern.Game.Legacy.Drum;

/// <summary>Leads through the steps of one lesson. It goes with its scene.</summary>
public class GUIModel : Pool
{
    private string currentItemsID = "";
    private int currentItemID;
    private GUIMainUIVo? data;
    private GUIMainUIView _view = null!;

    /// <summary>The drums that the present step asks for.</summary>
    public string Asked => data?.keys ?? "";

    public void Begin(string lesson)
    {
        GameData.guiCurrent = currentItemsID = lesson;
        nextStep();
    }

    /// <summary>The rest of the lesson is left out.</summary>
    [Op] public void Skip() => Finish();

    protected override void OnMade() => _view = Node.Get<GUIMainUIView>()!;

    protected override void OnHidden()
    {
        GameData.guiCurrent = null;
        DispatchMethod.dispatchEvent(RhythmEvents.PIANO_DYNAMIC_COMMAND);
    }

    private void nextStep()
    {
        if (data is { isOver: true })
        {
            Finish();
            return;
        }
        data = XmlSplitModule.instance.getMainUIVo(currentItemsID, ++currentItemID);
        if (data.isOver) ZGameClass.setGuiSuc(currentItemsID, true);     // the last tap may lead out of the scene
        _view.update(data, nextStep);
        if (data.time > 0) Later(nextStep, data.time);
        if (data.keys != "") Ask(data.GetCommand(DrumEvents.GUI_KEY_RIGHT));
        if (data.moveToTarget != "") GUIScreenController.getInstance!.findPlayer(data.moveToTarget, nextStep);
    }

    private void Ask(PianoDynamicComandVo command)
    {
        Listen(command.mComand, Judge);
        DispatchMethod.dispatchEvent(RhythmEvents.PIANO_DYNAMIC_COMMAND, command);
    }

    // The drums go on listening after a wrong try.
    private void Judge(object? taps)
    {
        if (taps is not PianoDynamicComandVo command) return;
        if (!command.right)
        {
            _view.ShowWrong();
            DispatchMethod.dispatchEvent(DrumEvents.GUI_DYCOMMAND_ERROR);
            return;
        }
        DispatchMethod.removeEvent(command.mComand, Judge);
        DispatchMethod.dispatchEvent(RhythmEvents.PIANO_DYNAMIC_COMMAND);
        DispatchMethod.dispatchEvent(DrumEvents.GUI_DYCOMMAND_RIGHT, data!.roleState);
        _view.Say(data.keysRight);
        Later(nextStep, data.keysRightWaitTime);
    }

    private void Finish()
    {
        ZGameClass.setGuiSuc(currentItemsID, true);
        if (currentItemsID == GameData.guiFight) DispatchMethod.dispatchEvent(DrumEvents.FIGHT_RESULT_VIEW_ADD);
        Node.Destroy();
    }
}
