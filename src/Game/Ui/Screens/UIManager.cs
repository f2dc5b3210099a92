namespace Lantern.Game.Ui;

/// <summary>The owner of all open screens: opens and closes them and keeps them in the order of their types.</summary>
public partial class UIManager
{
    public const string RootName = "UI Root", RootTemplate = "UIRoot@01";

    // The design size; upright until the root is first found.
    public static int manualWidth = 1080, manualHeight = 1920;

    private static UIManager? m_Instance;

    private readonly OrderedDictionary<string, UIBaseView> _panels = [];
    private readonly List<OpenPanelTask> _asyncOpenPanelTasks = [];
    private Node? mUIRoot;
    private Camera? mUICamera;

    // Escape was pressed while a screen was closing, so it is meant for the page below.
    private bool _escapesNext;

    public static UIManager Instance => m_Instance ??= new UIManager();

    public Node? UIRoot
    {
        get
        {
            if (mUIRoot.Alive()) return mUIRoot;
            mUIRoot = Node.Named(RootName);
            if (mUIRoot == null) return null;
            mUIRoot.Survives = true;
            (manualWidth, manualHeight) = (Stage.Width, Stage.Height);
            return mUIRoot;
        }
    }

    public Camera? UICamera => mUICamera.Alive() ? mUICamera : mUICamera = UIRoot?.Find("Camera")?.Get<Camera>();

    /// <summary>Makes the interface root, if the stage has none yet.</summary>
    public static Node MakeRoot()
    {
        if (Instance.UIRoot == null) Content.Make(RootTemplate)!.Name = RootName;
        return Instance.UIRoot!;
    }

    /// <summary>Opens a screen, or hands new data to the open one.</summary>
    public T? Open<T>(string template, object? data = null) where T : UIBaseView => OpenPanel(template, data)?.Get<T>();

    /// <summary>Opens a screen, or hands new data to the open one. With <paramref name="asyncTask"/> it waits for its turn.</summary>
    public Node? OpenPanel(string resName, object? args = null, bool asyncTask = false, Action<Node>? asyncCallback = null)
    {
        if (asyncTask)
        {
            _asyncOpenPanelTasks.Add(new OpenPanelTask(resName, args, asyncCallback));
            ExecuteAsyncOpenPanelTask();
            return null;
        }

        if (GetPanel(resName) is { IsClosing: false } open)
        {
            open.SetData(args);
            open.Node.Send("OnReInit");
            AddPanel(open);                         // a page that was opened from this one may lie over it
            return open.Node;
        }

        ClosePanel(resName);                        // a screen on its way out would take the new data with it
        if (ResourcesManager.Load(resName)?.Get<UIBaseView>() is not { } panel)
        {
            MyDebug.LogError("OnOpenPanel error:" + resName);
            return null;
        }

        _panels[resName] = panel;
        panel.SetData(args);
        if (panel.blurMaskEnabled) ShowOverBlur(panel);
        return panel.Node;
    }

    public void ClosePanel(string resName)
    {
        if (!_panels.Remove(resName, out var panel)) return;
        CommonTool.Destroy(panel.Node);
        ResourcesManager.Remove(resName);
    }

    public UIBaseView? GetPanel(string path) => _panels.TryGetValue(path, out var panel) && panel.Alive() ? panel : null;

    public void RemoveThePanel(UIBaseType theRemoveType) => DestroyWhere(type => type == theRemoveType);

    public void RemoveAllPanel(UIBaseType noRemoveType) => DestroyWhere(type => type != noRemoveType);

    /// <summary>Closes every screen opened by id, except the ids given.</summary>
    public void RemoveAllPanel(params IEnumerable<string> objs)
    {
        foreach (var id in _panels.Keys.Except(objs).ToArray()) ClosePanel(id);
    }

    /// <summary>Drops the screens that still wait for their turn: what they show belongs to the place that the player has left.</summary>
    public void ForgetWaiting() => _asyncOpenPanelTasks.RemoveAll(task => !task.isRunning);

    /// <summary>Closes the screens opened by id that the test picks.</summary>
    public void CloseAll(Func<UIBaseView, bool> doomed)
    {
        foreach (var (id, _) in _panels.Where(panel => doomed(panel.Value)).ToArray()) ClosePanel(id);
    }

    /// <summary>Called for an Escape that no button took: closes the screen in front.</summary>
    public void Escape()
    {
        var front = mAllPanel.FindLast(screen => screen.Alive() && screen is { Node.Active: true, IsOverlay: false });
        var hit = Stage.Current.Under(new Vector2(Stage.Width, Stage.Height) / 2);
        if (front is { IsClosing: true }) _escapesNext = true;
        else if (front != null && (hit?.IsWithin(front.Node) ?? true)) front.OnEscape();
    }

    /// <summary>Leaves an item tip for the feature that gives the item: 1 city, 2 soul master, 3 partners, 4 card draw.</summary>
    public void JumpPanel(int target)
    {
        RemoveThePanel(UIBaseType.BagUseView);
        RemoveThePanel(UIBaseType.BagSource);
        switch (target)
        {
            case 1:
                DispatchMethod.dispatchEvent(UiEvents.CC_ChangeToggleUI, UIConfig.MainView);
                break;
            case 2 when IsOpen(ModuleType.SoulMasterModule):
                DispatchMethod.dispatchEvent(UiEvents.CC_OpenSoulMaster);
                break;
            case 3 when IsOpen(ModuleType.PartnerBagModule):
                DispatchMethod.dispatchEvent(UiEvents.CC_ChangeToggleUI, UIConfig.PartnerListPanel);
                break;
            case 4 when IsOpen(ModuleType.PickCardModule):
                DispatchMethod.dispatchEvent(UiEvents.CC_ChangeToggleUI, UIConfig.PickCardPanel);
                break;
        }

        static bool IsOpen(ModuleType feature) => !LockFunction.Instance.IsLock(feature, true);
    }

    public static List<KeyValuePair<string, int>> GetEnumDic(Type en) =>
        [.. Enum.GetValues(en).Cast<Enum>().Select(value => KeyValuePair.Create(value.ToString(), Convert.ToInt32(value)))];

    private void DestroyWhere(Func<UIBaseType, bool> doomed)
    {
        foreach (var panel in mAllPanel.Where(panel => doomed(panel.m_UIBaseType)).Reverse().ToArray())
        {
            CommonTool.Destroy(panel.Node);
            RemovePanel(panel);
        }
    }

    // The screen waits beside the window, so that it is not part of its own background.
    private static void ShowOverBlur(UIBaseView panel)
    {
        if (BlurTextureMaker.Instance is not { } maker)
        {
            panel.InitTransition();
            return;
        }

        panel.Node.Position = panel.Node.Position with { X = 3 * manualWidth };
        maker.StartGenerate(() =>
        {
            if (!panel.Alive()) return;
            panel.Node.Position = panel.Node.Position with { X = 0 };
            panel.InitTransition();
        });
    }

    private void ExecuteAsyncOpenPanelTask()
    {
        while (_asyncOpenPanelTasks is [{ isRunning: false } task, ..])
        {
            task.isRunning = true;
            task.panel = Open<UIBaseView>(task.resPath, task.param);
            if (task.panel == null)
            {
                _asyncOpenPanelTasks.RemoveAt(0);   // a missing screen must not hold up those behind it
                continue;
            }
            task.panel.onDestory += OnQueuedPanelGone;
            task.callback?.Invoke(task.panel.Node);
        }
    }

    private void OnQueuedPanelGone(UIBaseView panel)
    {
        _asyncOpenPanelTasks.RemoveAt(0);
        ExecuteAsyncOpenPanelTask();
    }

    /// <summary>A screen that waits in the queue, or the one from the queue that is shown now.</summary>
    private sealed record OpenPanelTask(string resPath, object? param, Action<Node>? callback)
    {
        public UIBaseView? panel;
        public bool isRunning;
    }
}
