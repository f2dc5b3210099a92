/*
 * Walks the game through fixed routes and times its frames on the way. Both public routes go
 * through Measure, which prepares the game first, then plays the route inside the window of a
 * ScreenWatch and returns that watch's report. Steps build on each other: the login ends in the
 * city that the visit needs, and the visit clears its panels before the fight looks for its
 * button. Open, Visit, Pop and Load each wrap a timed opening, and differ in how they end it and
 * in what they leave open.
 */
using Lantern.Game.Tests;

namespace Lantern.Bench;

/// <summary>The real game over its server: the longest frame while each screen opens for the first time.</summary>
internal sealed class ScreensRun : BattlePlayThrough
{
    private const int VeteranLevel = 60, VeteranStage = 3008;

    /// <summary>
    /// The third is also the item whose sources are shown, so the order matters.
    /// </summary>
    private static readonly int[] SomeGoods = [9999, 8888, 400101, 500001, 600010];

    private readonly ScreenWatch _watch = new();

    /// <summary>A new player's first minutes, from the login to the end of his first battle.</summary>
    public static bool FirstMinutes() => Measure(run =>
    {
        run.LogIn();
        run.VisitCity();
        run.FightOnce();
    }, run => run.Boot());

    /// <summary>Every door of the city, by a role for whom they are all unlocked.</summary>
    public static bool City() => Measure(run => run.OpenDoors(), run => run.GrownRoleInTheWorld(VeteranLevel, VeteranStage));

    /// <summary>
    /// The preparation runs before the window is opened, so none of its frames are timed. Only what
    /// play does is shown and measured.
    /// </summary>
    private static bool Measure(Action<ScreensRun> play, Action<ScreensRun> prepare)
    {
        InWindow = true;
        using var run = new ScreensRun();
        prepare(run);
        run._watch.Show(run.Stage, () => play(run));
        return run._watch.Report();
    }

    private void LogIn()
    {
        // Lets the start settle, so that its loading does not count towards the first screen.
        _watch.Until(() => LoginPanel.IsReady && !Stage.PicturesPending && Now.Real > 2);
        Visit("notices", "btnLoginNotice", "gridTabs", UIBaseType.LoginAnnouncementPanel);
        Visit("legal text", "btnAgeIndication", "m_ExplanationLabel", UIBaseType.LoginAccountView);
        Tap("togglePricacy");
        Visit("account", "btnSwitchCount", "m_switchAccount", UIBaseType.LoginAccountView);
        Visit("server list", "btnServerList", "gridServerList", UIBaseType.LoginServView);
        Open("role creation", "btnStartGame", "race1");
        // The button is also the node waited for, so it gives no sign of the change. The timing
        // ends once the screen has stood long enough with its pictures.
        Open("another race", "race1", "race1");
        Open("name", "btnCreateCharacter", "inputName");
        // No name has been typed yet, so this press brings a toast. The same button leads to the
        // confirmation only after the typing below.
        Open("toast", "btnCreateCharacter", "TipsText@0(Clone)");
        Stage.Type("Drummer");
        Open("confirmation", "btnCreateCharacter", "btnEnterGame");
        Load("loading page", () => Tap("btnEnterGame"), "city", () => AppConfig.Instance.mBPlayerLoaded);
    }

    private void VisitCity()
    {
        _watch.Watch("profile", () => UIManager.Instance.OpenPanel(UIConfig.PersonalShowView));
        _watch.Watch("settings", () => UIManager.Instance.OpenPanel(UIConfig.GameSettignsPanel));
        UIManager.Instance.RemoveAllPanel(UIBaseType.MainView);
        _watch.Rest();
        Open("bag", "bagTrans/disc", UIConfig.BagView + Node.CloneMark);
        BagModule.Instance!.CloseBagView();
        _watch.Rest();
        Pop("question", () => Tips.CreateTipsBox(() => { }, "要离开吗？"));
        // Twelve copies of the line give the box a long text to lay out.
        Pop("rules", () => Tips.CreateTipsGameRule("规则说明", string.Concat(Enumerable.Repeat("踩着拍子敲鼓，队伍在下一拍回应。\n", 12))));
        Pop("rewards", () => Tips.CreateTipsGoods(SomeGoods.Select(id => GoodsVO.Of(id, 3))));
        Pop("sources of an item", () => Tips.CreateSourceTips(SomeGoods[2]));
        Pop("connection lost",
            () => ResourcesManager.LoadBuiltIn(GameData.NetBreakView)!.Get<NetBreakView>()!.Init(NetBreakReason.Disconnect));
    }

    // Closes again whatever the screen has opened.
    private void Pop(string screen, Action open)
    {
        // Hidden panels are listed too, so one that the call merely shows again is not taken for
        // new and destroyed. The list must be taken before the opening.
        var before = Stage.Root.Below<Panel>(hidden: true);
        _watch.Watch(screen, open);
        foreach (var panel in Stage.Root.Below<Panel>().Except(before)) panel.Node.Destroy();
        _watch.Rest();
    }

    private void FightOnce()
    {
        Open("line-up", "btnCampaign", "btnStart");
        Pop("foes of a level", () => Tap("btnPreview"));
        Pop("unit details", () => BattleDetail.Open(FightCardVo.GetPlayerDetail()));
        Load("loading a battle", () => Tap("btnStart"), "battle", () => FightManager.Current is { isFighting: true });
        // The menu stays open under the calibration, which is closed by its own picture. Only then
        // can the button of the menu let the fight go on, which the victory needs.
        _watch.Watch("pause menu", () => Stage.Press("P"), () => Visible("goonBtn"));
        _watch.Watch("calibration", () => Tap("btnCalibrate"));
        Tap(Find("calibration").Below<Picture>().First(picture => picture.Name == "close").Node);
        _watch.Rest();
        Tap("goonBtn");
        _watch.Rest();
        // Nothing is opened here: the condition runs after each frame and cuts every foe's life to
        // 1 until the button appears. A foe with 500 drops to 1, while one at 0 is left alone and
        // not revived. The rest of the fight is timed as well.
        _watch.Watch("victory", () => { }, () =>
        {
            foreach (var foe in FightManager.Current?.enemys ?? [])
            {
                if (foe.foeControl?.foeData?.attribute_FoeData?.foeAttribute is { Hp: > 1 } life) life.Hp = 1;
            }
            return Visible("btnContinue");
        });
    }

    private void OpenDoors()
    {
        _watch.Until(() => Rehearsal.IsOver && !Stage.PicturesPending);
        var city = Screens();
        // Doors that lead to the same place are measured once.
        foreach (var door in Stage.Root.Below<CityEntry>(hidden: true).Where(door => door.IsOpen)
            .DistinctBy(door => (door.Screen, door.View)))
        {
            var name = door.Screen != "" ? door.Screen : $"view {door.View}";
            _watch.Attempt(name, () => _watch.Watch(name, door.Open));
            // This also runs after a failed attempt, so a broken screen does not stay open over
            // the next. What stood in the city at the start is kept.
            foreach (var screen in Screens().Except(city)) screen.CloseView();
            _watch.Rest();
        }

        List<UIBaseView> Screens() => Stage.Root.Below<UIBaseView>(hidden: true);
    }

    // Measures how the loading page opens and closes, but not the screens that are built behind it.
    private void Load(string page, Action start, string place, Func<bool> arrived)
    {
        _watch.Watch(page, start, () => LoadingView.isShow, briefly: true);
        // Goes on while exactly one loading page is there with its bar below 0.99, and ends at
        // 0.99 or when the page is gone. These frames belong to no measurement. Without a rest,
        // the closing of the page is still caught by the next one.
        _watch.Until(() => Stage.Root.Below<LoadingView>() is not [{ m_ProgressBar.Value: < 0.99f }], rest: 0);
        _watch.Watch(place, () => { }, () => arrived() && !LoadingView.isShow);
    }

    /// <summary>
    /// Leaves the screen open, so the next step can press buttons on it.
    /// </summary>
    private void Open(string screen, string button, string shown) => _watch.Watch(screen, () => Tap(button), () => Visible(shown));

    /// <summary>
    /// The type must be that of the view the button opens, since the view is looked up by it to be
    /// closed.
    /// </summary>
    private void Visit(string screen, string button, string shown, UIBaseType type)
    {
        Open(screen, button, shown);
        UIManager.Instance.GetView(type)!.CloseView();
        _watch.Rest();
    }
}
