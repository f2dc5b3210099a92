namespace Lantern.Game.BattleUi;

/// <summary>One kind of buff on a card; developers also see its id.</summary>
public class CardBuffItem : Component
{
    private const float DesHeight = 20, DesStep = 15;

    [Bound] public Picture iconSprite = null!, iconBGSprite = null!;
    [Bound] public Label numLabel = null!, buffDes = null!;

    private int _stacks, _buffId;

    /// <param name="place">Its place in the card's row of buffs.</param>
    public void Show(BuffDBNode row, int stacks, int place)
    {
        SetIcon(row.IconId);
        SetNum(stacks);
        EnableBuffDes(!AppConfig.Instance.isPublish);
        SetBuffYRang(place);
        if (row.Id != _buffId) SetBuffDes($"{_buffId = row.Id}");
    }

    public void SetIcon(string iconName) => (Node.Shown, iconBGSprite.Node.Shown, iconSprite.Name) = (true, true, iconName);

    public void SetNum(int stacks)
    {
        if (stacks != _stacks) numLabel.Text = stacks > 1 ? stacks.ToString() : "";
        _stacks = stacks;
    }

    public void SetBuffDes(string des) => buffDes.Text = des;

    public void EnableBuffDes(bool enable) => buffDes.Node.Shown = enable;

    /// <summary>Ids are wider than icons, so each stands higher than the one before.</summary>
    public void SetBuffYRang(int num) => buffDes.Node.Position = Vector3.UnitY * (DesHeight + num * DesStep);
}
