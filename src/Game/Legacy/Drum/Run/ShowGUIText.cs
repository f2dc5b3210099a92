namespace Lantern.Game.Legacy.Drum;

/// <summary>The numbers that rise from a unit when its life changes: red for damage, green for healing.</summary>
public class ShowGUIText : Component
{
    /// <summary>A number's life in seconds, and how far it rises in it.</summary>
    public float showTime = 1, upSpeed = 50;

    /// <summary>How far beside the unit numbers may begin.</summary>
    public float randomRange = 120;

    private readonly List<ShowHurt> showHurt = [];

    public void SetShowHurt(Node target, float amount)
    {
        var label = Content.Make("DrumNumber@01", Node)!;
        label.WorldPosition = DrumBox.Find<ShowSay>()!.MainCameraToGUICamera(target.WorldPosition);
        label.Position += new Vector3(randomRange * 0.1f * Chance.Int(-5, 5), randomRange * 0.1f * Chance.Int(0, 10) + 100, 0);
        showHurt.Add(new ShowHurt(label, amount, showTime, upSpeed));
    }

    protected override void OnFrame() => showHurt.RemoveAll(static number => !number.Step());

    /// <summary>One number on its way up.</summary>
    private sealed class ShowHurt
    {
        private const float _defaultScale = 0.3f;
        private static readonly Color Hurt = Color.Parse("FF6A4A"), Healed = Color.Parse("7CE6A0");

        private readonly Node showLabel;
        private readonly float _time, _upSpeed, endTime;

        public ShowHurt(Node label, float amount, float time, float upSpeed)
        {
            (showLabel, _time, _upSpeed, endTime) = (label, time, upSpeed, Now.Game + time);
            showLabel.Scale = new Vector3(_defaultScale);
            var text = label.Get<Label>()!;
            text.Text = amount.ToString("+0;-0;+0", System.Globalization.CultureInfo.InvariantCulture);
            text.Color = amount >= 0 ? Healed : Hurt;
        }

        /// <summary>False when its time is over, and it has gone.</summary>
        public bool Step()
        {
            if (Now.Game > endTime)
            {
                showLabel.Destroy();
                return false;
            }
            var share = Now.GameStep / _time;
            showLabel.Position += new Vector3(0, share * _upSpeed, 0);
            showLabel.Scale += new Vector3(share * (1 - _defaultScale));
            return true;
        }
    }
}
