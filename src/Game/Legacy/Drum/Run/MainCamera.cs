namespace Lantern.Game.Legacy.Drum;

/// <summary>Leads a run of a play: its music, its clock, its gold, and what is saved at its end.</summary>
public class MainCamera : Component
{
    private const int BestGrade = 3, CupGold = 100;
    private const float StartOverlap = 0.29f;

    // These drop coins only in the first run of a day.
    private static readonly int[] ElitePlays = [6, 11, 17];

    /// <summary>The grade of the running play, as it is saved.</summary>
    public static int unlockLevel;

    /// <summary>"0" while hits may bring coins.</summary>
    public static string canAddGold = "0";

    /// <summary>This run has paid the prize of the cup.</summary>
    public static bool isFerverAddGold;

    public GameOptation gameLevel = null!;
    public float endTime, gameTime;

    /// <summary>The gold picked up in this run.</summary>
    public int levelGold;

    public GUICamera guiCamera = null!;
    public ShowMovies? showMovies;

    public static bool IsElite => ElitePlays.Contains(Level);

    private static int Level => ZGameClass.level;
    private static string Music => LevelOptation.BgName[Level];

    public float GetGameTime() => gameTime;
    public int GetGold() => levelGold;

    public void AddGold(int amount)
    {
        levelGold += amount;
        ZGameClass.AddGold(amount);
        guiCamera.UpdateShowGoldText();
        ZSound.Effect("starpickup");
    }

    public void Shake() => Node.Get<CameraMove>()?.Shake();

    /// <summary>Pays a winner, and takes the fallen out of the army.</summary>
    public void GameEnd(int state)
    {
        ZSound.zSound?.StopSound(Music + "loop");
        if (state == GUICamera.Won)
        {
            if (ZGameClass.levelFerverUnlock == 1)
            {
                isFerverAddGold = ZGameClass.GetFerverUnlock(Level) == 0;
                if (isFerverAddGold) ZGameClass.AddGold((int)(ZGameClass.GetSwapRate() * CupGold));
                ZGameClass.SetFerverUnlock(Level, 1);
            }
            ZGameClass.AddGold((int)(ZGameClass.GetSwapRate() * LevelOptation.LevelGold[Level]));
        }
        ReducePlayerNumber();
        guiCamera.UpdateShowGoldText();
    }

    /// <summary>Takes fallen soldiers out of the army, to be hired again: not shields, and nobody on the first play.</summary>
    public void ReducePlayerNumber()
    {
        var fallen = guiCamera.dieShow.reducePlayerNumber;
        for (var unit = 0; unit < fallen.Length - 1; unit++)
        {
            if (unit > 0 && Level > 0) ZGameClass.SetHavePlayerCount(unit, Math.Max(0, ZGameClass.GetHavePlayerCount(unit) - fallen[unit]));
            fallen[unit] = 0;
        }
    }

    /// <summary>A win raises the play's grade, and opens the next.</summary>
    public void WinChangeLevel()
    {
        unlockLevel = Math.Min(BestGrade, ZGameClass.GetLevelUnlock(Level) + 1);
        ZGameClass.SetLevelUnlock(Level, unlockLevel);
        if (ZGameClass.GetLevelUnlock(Level + 1) == 0) ZGameClass.SetLevelUnlock(Level + 1, 1);
        ZGameClass.SetHaveDateLevel(Level, "1");
        MyDebug.Log($"LevelUnlock:{ZGameClass.GetLevelUnlock()} HaveDateLevel:{ZGameClass.GetHaveDateLevel()}");
    }

    protected override void OnMade()
    {
        canAddGold = "0";
        isFerverAddGold = false;
        if (!IsElite) return;
        ZMenu.CheckDate();                  // the menu may have been opened before midnight
        canAddGold = ZGameClass.GetHaveDateLevel(Level);
        ZGameClass.SetHaveDateLevel(Level, "1");
    }

    protected override void OnFirst()
    {
        guiCamera = DrumBox.Find<GUICamera>()!;
        guiCamera.GameEndEvent += GameEnd;
        unlockLevel = ZGameClass.GetLevelUnlock(Level);
        gameLevel = GameOptation.GameLevel[Level];
        endTime = gameLevel.levelTime;
        showMovies = DrumBox.Find<ShowMovies>();
        showMovies?.MovieEndEvent += MoveEnd;
        MoveEnd();
    }

    protected override void OnFrame()
    {
        if (ZGameClass.GameState != ZGameClass.Playing) return;
        gameTime += Now.GameStep;
        CheckGameEnd();
        if (!AppConfig.Instance.isPublish && Keys.Down("S")) AddGold(1);
    }

    private void CheckGameEnd()
    {
        if (gameLevel.levelTime == 0) return;
        if (endTime <= 0)
        {
            guiCamera.GameEnd(GUICamera.Lost);
            return;
        }
        endTime -= Now.GameStep;
        guiCamera.SetEndTime(ZGameClass.IntToTimeStyle((int)Math.Max(0, endTime), 2));
        guiCamera.SetEndTimeValue(endTime / gameLevel.levelTime);
    }

    // Starts the music from its beginning, also after a lesson has held the play up.
    private void MoveEnd()
    {
        StopRoutines();
        ZSound.zSound?.StopSound(Music + "start");
        ZSound.zSound?.StopSound(Music + "loop");
        Run(StartBgPlay());
    }

    private static IEnumerator<Rest> StartBgPlay()
    {
        MyDebug.Log(nameof(StartBgPlay));
        var opening = ZSound.zSound?.PlaySound(Music + "start", false, SourceType.Bg, 1) ?? 0;
        if (opening > StartOverlap) yield return Rest.Seconds(opening - StartOverlap);
        ZSound.zSound?.PlaySound(Music + "loop", true, SourceType.Bg, 1);
    }
}
