namespace Lantern.Game.Features.MainCity;

/// <summary>What a <see cref="ButtonOnClick"/> does with its item.</summary>
public enum ButtonCreateType { ItemName, MessageName, QuestionName }

/// <summary>A button that opens a template or raises an event. It does nothing until a new player has done the city's tutorial.</summary>
public class ButtonOnClick : Component
{
    private const int CityTourSlot = 3, StudyLevel = 3;

    public ModuleType m_TeanResource;               // the module whose resource group keeps what is opened
    public ButtonCreateType m_CreateType;
    public float m_CoolDown;                        // seconds in which further taps are ignored
    public string Item = "";

    [Op]
    public void OnClick()
    {
        if (StudyModule.inStudyHouse) return;
        var toured = GlobalGuideIds.List.ElementAtOrDefault(CityTourSlot) == 1;
        if (toured || RoleManager.Instance.GetLevel() > 1 || LockFunction.Instance.pass)
            DelayFixed.getInstance.CoolDownFun(CreateItem, m_CoolDown);
    }

    public void CreateItem()
    {
        if (m_CreateType == ButtonCreateType.QuestionName) OpenStudy();
        if (Item == "") return;
        if (m_CreateType == ButtonCreateType.ItemName) ResourcesManager.Load2($"{m_TeanResource}TeanResource", Item);
        else if (m_CreateType == ButtonCreateType.MessageName) ModulesManager.Instance.OpenPanel(Item);
    }

    private static void OpenStudy()
    {
        if (RoleManager.Instance.GetLevel() < StudyLevel) StudyModule.gotoLocalQuestion();
        else
        {
            StudyModule.gotoStudyHouse();
            StudyModule.showBookDetails();
        }
    }
}
