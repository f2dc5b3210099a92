namespace Lantern.Game.Legacy.Drum;

/// <summary>The panel of one kind of soldier in the shop.</summary>
public class UpdateLevel : Component
{
    [Bound] public LevelMarks marks = null!;
    [Bound] public Label showPay = null!, showSelectPlayerCount = null!, opensLabel = null!;
    [Bound] public ZRotation zRotation = null!, buyShow = null!;
    [Bound] public Node updateLevelSprite = null!, blackBg = null!, offer = null!;

    /// <summary>The flags that soldiers of the level wear.</summary>
    [Bound] public Picture showTexture = null!;

    public int playerIndext, playerLevel;

    public bool CanUpdateLevel => marks.mark.Count - playerLevel - 1 > 0;

    public void SetPlayerLevel(int kind, int level, int price)
    {
        (playerIndext, playerLevel) = (kind, level);
        SetShowLevel(level);
        Equipment.Dress(showTexture, level);
        SetPayGold(price);
        updateLevelSprite.Shown = CanUpdateLevel;
        var play = RoleSelectModel.OpeningPlay(kind + 1);
        (blackBg.Shown, offer.Shown) = (play != 0, play == 0);
        opensLabel.Text = DisplayLanguage.Pick($"第 {play} 出开演时来", $"Joins at play {play}");
    }

    public void SetShowLevel(int level) => marks.Show(level);
    public void SetPayGold(int gold) => showPay.Text = $"{gold}";
    public void SetHavePlayerCount(int count) => showSelectPlayerCount.Text = $"{count}";
    public void Rotation(float time, float speed) => zRotation.StartShow(time, speed);

    /// <summary>Rays turn behind a kind that has just been trained.</summary>
    public void ShowTrained()
    {
        buyShow.Node.Shown = true;
        buyShow.StartShow(1, -360);
        Later(() => buyShow.Node.Shown = false, 1);
    }
}

/// <summary>Turns its node for a while, and puts it back.</summary>
public class ZRotation : Component
{
    public Vector3 axis = Vector3.UnitZ;

    private Vector3 _rest;
    private float _speed, _until;

    public void StartShow(float time, float speed)
    {
        if (_speed == 0) _rest = Node.Angles;
        (_speed, _until) = (speed, Now.Game + time);
    }

    protected override void OnFrame()
    {
        if (_speed == 0) return;
        if (Now.Game >= _until) (Node.Angles, _speed) = (_rest, 0);
        else Node.Angles += axis * _speed * Now.GameStep;
    }
}
