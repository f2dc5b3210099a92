namespace Lantern.Game.Legacy.Drum;

// What only a developer sees of a running play: its counters, and buttons that change it.
public partial class GUICamera
{
    [Bound] public Node benchObject = null!;
    [Bound] public Label showBatterCount = null!, showFerverCount = null!, showScale = null!, gameState = null!;

    // For the army's controller.
    public void SetBatterCount(int n) => showBatterCount.Text = $"Batter:{n}";
    public void SetFerverCount(int n) => showFerverCount.Text = $"Ferver:{n}";
    public void SetShowScale(float scale) => showScale.Text = $"{scale:0.##}";

    [Op]
    public void AddGold()
    {
        ZGameClass.AddGold(1000);
        UpdateShowGoldText();
    }

    [Op] public void AddMoney() => ZGameClass.ChangeMoney(-10);

    /// <summary>The army parades as after a win, and the play goes on.</summary>
    [Op] public void ParadeButton() => sceneStart.playerControl.GameEnd(Won);

    /// <summary>The whole army grows or shrinks by a tenth.</summary>
    [Op] public void AddButton() => sceneStart.playerControl.ChangeScale(0.1f);
    [Op] public void ReduceButton() => sceneStart.playerControl.ChangeScale(-0.1f);

    /// <summary>Switches between counting only taps on the beat, and all taps.</summary>
    [Op]
    public void BeatButton()
    {
        var army = sceneStart.playerControl;
        army.checkHitTime = !army.checkHitTime;
        ShowMessage(army.checkHitTime ? DisplayLanguage.Pick("看拍子", "On the beat only")
            : DisplayLanguage.Pick("不看拍子", "Any time will do"), Warning);
    }

    /// <summary>Switches the log of the flag's steps on or off.</summary>
    [Op]
    public void TraceButton()
    {
        if (sceneStart.playerControl.positionMove is [var flag, ..]) flag.isTry = !flag.isTry;
    }

    private void StepBench()
    {
        gameState.Text = $"{ZGameClass.levelFerverUnlock}";
        if (Keys.Down("3")) GameEnd(Won);
        if (Keys.Down("4")) GameEnd(Lost);
    }
}
