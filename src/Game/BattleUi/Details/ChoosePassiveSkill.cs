namespace Lantern.Game.BattleUi;

/// <summary>Offers one passive skill, to take or to leave. A second offer replaces the first.</summary>
public class ChoosePassiveSkill : Component
{
    public const string PATH = "ChoosePassiveSkill@01";

    [Bound] public Picture texture = null!;
    [Bound] public Label label = null!;

    private int _BuffID;
    private Action<bool>? clickCallFunc;

    public static ChoosePassiveSkill? CurrDialog { get => field.Alive() ? field : null; private set; }

    public static void Create(int SkillID, Action<bool>? func)
    {
        CurrDialog?.Node.DestroyNow();
        CurrDialog = ResourcesManager.Load(PATH)?.Get<ChoosePassiveSkill>();
        CurrDialog?.Node.Put(UIManager.Instance.UIRoot);
        CurrDialog?.SetSkillInfo(SkillID);
        CurrDialog?.SetClickAction(func);
    }

    public void SetSkillInfo(int skillID)
    {
        _BuffID = skillID;
        if (SkillSystem.getInstance.getSkillDBNodeBySkillId(skillID) is { } skill)
            (texture.Name, label.Text) = ($"{skill.IconId}", $"[{SkillIcon.NameOf(skill)}]");
    }

    public void SetClickAction(Action<bool>? func) => clickCallFunc = func;

    [Op] public void OnClickOkey() => Answer(true);

    [Op] public void OnClickCanel() => Answer(false);

    [Op] public void OnClose() => Node.Destroy();

    protected override void OnShown() => ShieldRay.CoverMap(true);

    protected override void OnHidden() => ShieldRay.CoverMap(false);

    private void Answer(bool accepted)
    {
        DispatchMethod.dispatchEvent(BattleUiEvents.User_Emply_Skill, (_BuffID, accepted));
        clickCallFunc?.Invoke(accepted);
        OnClose();
    }
}
