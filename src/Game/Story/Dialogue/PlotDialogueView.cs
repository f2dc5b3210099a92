namespace Lantern.Game.Story;

/// <summary>Called when a dialogue window has closed.</summary>
public delegate void OnTargetClickHandler();

/// <summary>Shows the lines of a dialogue row one by one. A tap completes the line that is being typed, the next tap goes on.</summary>
public class PlotDialogueView : UIBaseView
{
    private const string Template = "PlotDialogueView@01";
    private const float ReadingSeconds = 2.5f;

    [Bound] public DialogueArea m_leftDialogueArea = null!;
    [Bound] public Picture ChatBg = null!;

    public OnTargetClickHandler? m_OnClickTarget;

    /// <summary>Gets the number of each line, and whether the dialogue is over.</summary>
    public Action<int, bool>? callFunc;

    /// <summary>The line on screen, and the line before which it ends; 0 plays the whole row.</summary>
    public int curDialogueIndex, endDialogueIndex;

    public DialogueDBNode? curDialogueDBNode;
    public bool isZhcn = !Content.English;

    /// <summary>Each line goes by itself after the time it takes to read.</summary>
    public bool PassesBy;

    private float _secondsRead;

    public PlotDialogueView() => m_UIBaseType = UIBaseType.DialogueView;

    public static void CreatePlotDialogue(int dialogueId, OnTargetClickHandler? clickHandler)
    {
        if (ResourcesManager.Load(Template)?.Get<PlotDialogueView>() is not { } view) return;
        GameMusicSpace.Static_StopAudioByType(MusicSpaceType.Default);
        view.m_OnClickTarget = clickHandler;
        view.PlayDialogue(dialogueId);
    }

    /// <summary>Null if there is nothing to show.</summary>
    public static PlotDialogueView? CreatePlotDialogue(int dialogueId, int begIdx, int endIdx)
    {
        if (ResourcesManager.Load(Template)?.Get<PlotDialogueView>() is not { } view) return null;
        (view.curDialogueIndex, view.endDialogueIndex) = (begIdx, endIdx);
        view.PlayDialogue(dialogueId);
        return view.Alive() ? view : null;
    }

    public void setBg(string picture, float x, float y) => PlotBubbling.Place(ChatBg, picture, new Vector3(x, y, 0));

    public void setClickCallFunc(Action<int, bool>? action) => callFunc = action;

    [Op]
    public void OnClickFrame()
    {
        if (!m_leftDialogueArea.playFinished)
        {
            m_leftDialogueArea.DirectShowDescription();
            return;
        }
        curDialogueIndex++;
        ShowDialogue();
    }

    [Op]
    public void OnClickChangeLanguage()
    {
        TipLanguage.IsChinese = isZhcn = !isZhcn;
        m_leftDialogueArea.Say(curDialogueDBNode!, curDialogueIndex, isZhcn);
    }

    /// <summary>Skips the lines that are left.</summary>
    [Op] public override void OnClose() => DoDialogueEnd();

    protected override void OnShown() => (Drag3D.open, ShieldRay.isShield, WeatherOnClick.IsEnableBox) = (false, true, false);

    protected override void OnHidden() => (Drag3D.open, ShieldRay.isShield, WeatherOnClick.IsEnableBox) = (true, false, true);

    protected override void OnFrame()
    {
        if (!PassesBy || !FightTime.IsFollowed(this)) return;
        if (!m_leftDialogueArea.playFinished) _secondsRead = 0;
        else if ((_secondsRead += Now.RealStep) >= ReadingSeconds) OnClickFrame();
    }

    private void PlayDialogue(int id)
    {
        curDialogueDBNode = ConfigManager.Instance.GetAllDialogueDBNode().GetValueOrDefault(id);
        ShowDialogue();
    }

    private void ShowDialogue()
    {
        if (curDialogueDBNode is not { } row || curDialogueIndex >= row.iconIdList.Count
            || (endDialogueIndex > 0 && curDialogueIndex >= endDialogueIndex))
        {
            DoDialogueEnd();
            return;
        }
        m_leftDialogueArea.Say(row, curDialogueIndex, isZhcn);
        callFunc?.Invoke(curDialogueIndex, false);
        AudioManager.Instance.PlaySound(AudioType.Sound_UI, "dialogue_open_01_001");
    }

    private void DoDialogueEnd()
    {
        if (!Node.Alive()) return;
        Node.Destroy();
        DialogueArea.Hush();
        m_OnClickTarget?.Invoke();
        callFunc?.Invoke(0, true);
    }
}

/// <summary>The portraits, the name and the typed line of a dialogue window.</summary>
public class DialogueArea : Component
{
    private const string PlayerName = "-1";
    private const float SecondsPerSpeed = 0.0015f, Fastest = 60, VolumeUnderVoice = 0.2f;

    /// <summary>The models of foes, whose portraits face left and stand in a pack of their own.</summary>
    private const int FirstFoe = 5000, LastFoe = 6999;

    private const int FirstOfOurs = 2000;

    [Bound] public Label m_nameTf = null!, m_descripTf = null!;
    [Bound] public Picture m_texture = null!, m_right_texture = null!;
    [Bound] public Node m_language_change_bg = null!;

    private float posY;

    /// <summary>The unit that speaks during a fight. It is hidden on the stage meanwhile, since the window shows it larger.</summary>
    private Role? _speaker;

    public bool playFinished => Writer.Done;

    private Typewriter Writer => m_descripTf.Node.Get<Typewriter>()!;

    /// <summary>Stops the voice of the last line and restores the music's volume.</summary>
    public static void Hush()
    {
        GameMusicSpace.Static_StopAudioByType(MusicSpaceType.dialogAudioClip);
        KesuSound.getInstance?.RestoreVolume();
    }

    /// <summary>Shows a line of a conversation and plays its recording.</summary>
    public void Say(DialogueDBNode row, int line, bool isZhcn)
    {
        var portrait = row.iconIdList[line];
        if (portrait < 0) portrait = ConfigManager.Instance.GetCharacterRaceDBNode(RoleManager.Instance.GetRaceId())?.dialogueBigIcon ?? 0;
        var name = Column(row.nameList, row.ENGNameList);
        if (name == PlayerName) name = RoleManager.Instance.GetName();
        else if (IsOffstage(portrait)) name += isZhcn ? "（幕后）" : ", offstage";
        SetData(portrait, name, Column(row.dialogueList, row.ENGList),
            row.iconPosList.ElementAtOrDefault(line), row.dialogueSpeed);
        StepForward(FightManager.Current?.enemys.Find(foe => foe.Alive() && foe.foeControl?.foeData?.basic_FoeData?.CardID == portrait));
        startAnim(!isZhcn);
        setHideShowAvatar(Math.Max(row.iconDirList.ElementAtOrDefault(line), 1));

        var voice = Column(row.BGMList, row.EngBGMList);
        GameMusicSpace.Static_PlayAudioByName(voice, MusicSpaceType.dialogAudioClip);
        if (Content.HasSound(voice)) KesuSound.getInstance?.setBGMVolume(VolumeUnderVoice);

        string Column(List<string> chinese, List<string> english) => (isZhcn ? chinese : english).ElementAtOrDefault(line) ?? "";
    }

    public void SetData(int iconId, string name, string descrip, int curDialoguePos, float dialogueSpeed)
    {
        (m_nameTf.Text, m_descripTf.Text) = (name, descrip);
        Writer.PerSecond = dialogueSpeed > 0 ? Math.Min(1 / (dialogueSpeed * SecondsPerSpeed), Fastest) : Fastest;
        Writer.Restart();
        var isFoe = iconId is >= FirstFoe and <= LastFoe;
        m_right_texture.FlipX = !isFoe;
        foreach (var portrait in new[] { m_texture, m_right_texture })
        {
            portrait.Pack = isFoe ? "MonsterImg_Common" : "head_bigicon_Common";
            portrait.Name = iconId == 0 ? "" : $"{iconId}";
            portrait.Node.Position = portrait.Node.Position with { Y = posY + curDialoguePos };
        }
    }

    // The player may have left this soldier or partner out of the fight. After a victory the next one to join speaks from there on purpose.
    private static bool IsOffstage(int portrait)
    {
        var unit = portrait > LastFoe ? portrait / 10 : portrait;       // a face with a mood has one digit more than its unit
        return unit is >= FirstOfOurs and < FirstFoe && FightManager.Current != null
            && !StoryVo.Instance.IsAfterVictory && !RoleProbe.Instance.mTeam1.Exists(own => own.mEntity?.getModelId() == unit);
    }

    public void DirectShowDescription() => Writer.ShowAll();

    public void startAnim(bool isEnglish) => TipLanguage.MoveKnob(m_language_change_bg, !isEnglish);

    /// <summary>1 shows the left portrait, 2 the right one.</summary>
    public void setHideShowAvatar(int curiconDir)
    {
        if (curiconDir is 1 or 2) (m_texture.Node.Shown, m_right_texture.Node.Shown) = (curiconDir == 1, curiconDir == 2);
    }

    protected override void OnMade() => posY = m_texture.Node.Position.Y;

    protected override void OnGone() => StepForward(null);

    private void StepForward(Role? speaker)
    {
        if (_speaker.Alive()) Show(_speaker, 1);
        _speaker = speaker;
        if (speaker != null) Show(speaker, 0);

        static void Show(Role role, float alpha)
        {
            role.Node.Alpha = alpha;
            role.mBlood?.Alpha = alpha;
        }
    }
}
