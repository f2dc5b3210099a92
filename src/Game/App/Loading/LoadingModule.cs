/*
 * Opens and closes the loading screen in answer to events. At most one model is held: opening
 * first removes the old one, and removing does nothing when none is open.
 */
namespace Lantern.Game.App;

public enum LoadingType { Login, Chapter, FirstLogin, StudyHouse }

/// <summary>Opens and closes the loading screen.</summary>
public class LoadingModule : ModuleBase
{
    public LoadingModel? m_LoadingModel;

    public override void addEvents()
    {
        Listen(AppEvents.Loading_View_View, OnOpen);
        Listen(AppEvents.Loading_View_Remove, OnRemove);
        Listen(AppEvents.Loading_Play_End, OnPlayEnd);
        Listen(StoryEvents.Loading_Finish, OnFinish);
    }

    public override void dispose()
    {
        base.dispose();
        m_LoadingModel?.Dispose();
    }

    private void OnOpen(object? type)
    {
        OnRemove(null);
        // The type is set before OpenView, so the view can read it while it is made; a null
        // payload converts to 0, which is Login.
        LoadingView.loadingType = (LoadingType)Convert.ToInt32(type);
        m_LoadingModel = new LoadingModel();
        Stage.Current.KeepPicture();
        m_LoadingModel.OpenView();
    }

    private void OnRemove(object? _)
    {
        m_LoadingModel?.CloseView();
        m_LoadingModel = null;
    }

    private static void OnPlayEnd(object? type)
    {
        // Matches only a boxed int of 0; a boxed LoadingType.Login would not match.
        if (type is (int)LoadingType.Login) BagVo.Instance.OnGetThreeChooseOneGift();
    }

    private static void OnFinish(object? _) => LoadingView.rate = 0.03f;
}
