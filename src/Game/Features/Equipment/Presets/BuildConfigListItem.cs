namespace Lantern.Game.Features.Equipment;

/// <summary>One preset in the strip.</summary>
public class BuildConfigListItem : Component
{
    [Bound] public Label labelName = null!, labelName2 = null!;
    [Bound] public Node nodeSelected = null!, nodeUnSaved = null!, nodeMissing = null!;

    private Action<int>? ClickEvemt;

    public int configID { get; private set; }

    public void Init(BuildConfigInfo preset, Action<int> onClick)
    {
        (configID, ClickEvemt, Node.Name) = (preset.configID, onClick, $"preset{preset.configID}");
        labelName.Text = labelName2.Text = preset.name;
        nodeSelected.Shown = configID == BuildConfigVo.Instance.activedConfigID;
        (nodeUnSaved.Shown, nodeMissing.Shown) = (!preset.isSaved, preset.isMissing);
    }

    [Op] public void OnClick() => ClickEvemt?.Invoke(configID);
}
