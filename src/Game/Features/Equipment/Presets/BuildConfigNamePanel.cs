namespace Lantern.Game.Features.Equipment;

/// <summary>Asks for the name of a preset, and hands it to the callback that it is opened with.</summary>
public class BuildConfigNamePanel : UIBaseView
{
    [Bound] public TextInput inputName = null!;

    private Action<string>? _callback => _data as Action<string>;

    [Op] public override void OnClose() => CloseView();

    [Op]
    public void OnClickConfirm()
    {
        var name = inputName.Text.Trim();
        if (IsClosing) return;
        if (BuildConfigView.IsConfigNameDuplicated(name))
        {
            DisplayLanguage.Tip("名称重复，请重新输入", "That name is taken. Try another.");
        }
        else if (ChatSystemVo.CheckWords(name) || !TableText.IsPlain(name))
        {
            DisplayLanguage.Tip("含有敏感词字符，请重新输入", "That name cannot be used. Try another.");
        }
        else
        {
            _callback?.Invoke(name == "" ? BuildConfigView.GetDefaultCnfigName() : name);
            CloseView();
        }
    }

    protected override void OnAwake() => m_UIBaseType = UIBaseType.BuildConfigNamePanel;
}
