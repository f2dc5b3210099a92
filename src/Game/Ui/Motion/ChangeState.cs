namespace Lantern.Game.Ui;

/// <summary>Which way a <see cref="ChangeState"/> fades.</summary>
public enum ChangeType { Null, Add, Reduice }

/// <summary>Fades a label and its backing in or out.</summary>
public class ChangeState : Component
{
    [Bound] public Label showLabel = null!;
    [Bound] public Widget? meshRender;

    public bool isChangeA;                          // the widgets follow the value
    public float indext;                            // the present alpha
    public ChangeType changeType;
    public float changeSpeed = 1;                   // per second

    public void SetChangeType(ChangeType type) => changeType = type;
    public void SetShowText(string text) => showLabel.Text = text;

    public void SetIndext(float value) => ChangeIndext(indext = value);

    public void SetColorA(float value)
    {
        showLabel.Alpha = value;
        meshRender?.Alpha = value;
    }

    private void ChangeIndext(float value)
    {
        if (isChangeA) SetColorA(value);
    }

    protected override void OnFrame()
    {
        var step = Now.GameStep * changeSpeed;
        if (changeType == ChangeType.Add && indext < 1) SetIndext(Math.Min(1, indext + step));
        else if (changeType == ChangeType.Reduice && indext > 0) SetIndext(Math.Max(0, indext - step));
    }
}
