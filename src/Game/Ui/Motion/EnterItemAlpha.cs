namespace Lantern.Game.Ui;

/// <summary>Fades its node in.</summary>
public class EnterItemAlpha : EnterItem
{
    public float FromAlpha = 0.3f, ToAlpha = 1;

    public EnterItemAlpha() => speed = 15;

    protected override float From => FromAlpha;
    protected override float To => ToAlpha;

    protected override void Apply(float value) => Node.Alpha = value;
}
