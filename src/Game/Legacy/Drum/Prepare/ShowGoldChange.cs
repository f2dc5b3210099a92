namespace Lantern.Game.Legacy.Drum;

/// <summary>Amounts that were earned or paid float off one after another: gains rise, payments sink.</summary>
public class ShowGoldChange : Component
{
    private const float Apart = 0.3f;

    private float _last;

    public void ChangeShow(int value)
    {
        _last = Math.Max(Now.Game, _last + Apart);
        Later(new ChangeShowType(Node, value).Show, _last - Now.Game);
    }

    /// <summary>One amount on its way.</summary>
    private sealed record ChangeShowType(Node Place, int Value)
    {
        private const float Life = 2, Speed = 40;
        private static readonly Color Gain = Color.Parse("7CE6A0"), Payment = Color.Parse("FF6A4A");

        public void Show()
        {
            var label = Content.Make("DrumNumber@01", Place)!;
            (label.Get<Label>()!.Text, label.Get<Label>()!.Color) = (Value > 0 ? $"+{Value}" : $"{Value}", Value > 0 ? Gain : Payment);
            label.MoveTo(new Vector3(0, (Value > 0 ? 1 : -1) * Speed * Life, 0), Life);
            label.FadeTo(0, Life);
            label.Destroy(Life);
        }
    }
}

/// <summary>Points to the soldiers to hire and then, on the first plays, to the way on.</summary>
public class ShowAni : ZState
{
    private const int GuidedLevels = 1;

    public void SetShowIndext(int state)
    {
        SetObjectState(haveState[state == -1 ? 1 : 0]);
        Node.Shown = state != -1 || ZGameClass.level is >= 0 and <= GuidedLevels;
    }
}
