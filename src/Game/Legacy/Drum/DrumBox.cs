namespace Lantern.Game.Legacy.Drum;

/// <summary>
/// The box of old plays: the stand-alone drum game. It opens from the login page, before any account is used, and returns there.
/// </summary>
public static class DrumBox
{
    public const string Logo = "DrumLogo", Menu = "FMainUI", Film = "Movie", Lesson = "DrumLesson", Fight = "Game", Shop = "Shop";

    // The interface root outlives the scenes of the box, so screens made under it are noted and go with their scene.
    private static readonly List<Node> Views = [];

    private static InputType _inputOutside;

    public static bool IsOpen { get; private set; }

    /// <summary>Opens at its title or, for developers, directly at one of its scenes.</summary>
    public static void Open(string scene = Logo)
    {
        IsOpen = true;
        DispatchMethod.dispatchEvent(LoginEvents.LOGIN_MODEL_REMOVE);
        AudioManager.Instance.StopMusic();
        _inputOutside = GameData.inputType;
        if (_inputOutside == InputType.none) GameData.inputType = InputType.touch;
        ZGameClass.gameLanguage = Content.English ? GameLanguage.En : GameLanguage.Ch_S;
        ZGameClass.menuShowPanel = 0;
        EntityData.creat();
        Stage.Current.Open(scene);
    }

    public static void Close()
    {
        ZGameClass.SetGameState(ZGameClass.NoLevel);
        ClearViews();
        foreach (var top in Stage.Current.Root.Children.Where(top => !top.Survives).ToList()) top.Destroy();
        Find<ZPurchase>()?.Node.Destroy();
        if (_inputOutside == InputType.none) GameData.inputType = InputType.none;
        IsOpen = false;
        DispatchMethod.dispatchEvent(AppEvents.LOGIN_MODEL_ADD);
    }

    /// <summary>Opens the menu, and then raises an event that says where in it.</summary>
    public static void LoadMenu(string opening)
    {
        GameData.mainScript!.LoadScene(Menu, Opened, 0, 0);

        void Opened() => DispatchMethod.dispatchEvent(opening);
    }

    /// <summary>A screen under the interface root, which lasts as long as the scene.</summary>
    public static Node Show(string template)
    {
        var view = Content.Make(template, UIManager.Instance.UIRoot)!;
        Views.Add(view);
        return view;
    }

    public static void ClearViews()
    {
        Views.ForEach(GameData.dispose);
        Views.Clear();
    }

    /// <summary>The scene's one component of a class.</summary>
    public static T? Find<T>() where T : Component => Stage.Current.Root.Below<T>(hidden: true).Find(part => part.Alive());
}
