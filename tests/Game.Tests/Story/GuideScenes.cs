namespace Lantern.Game.Tests;

public class FirstEnvelopeScene : TestScene
{
    protected override void Open() => Show(FirstEnvelopPanel.Template);

    [Fact]
    public void ConfirmingTwiceEndsTheOpeningOnce()
    {
        var heard = TestWorld.Listen(StoryEvents.UI_BEGINNING_PICTURES_END);
        Play(0.5f);
        foreach (var pause in (float[])[1, 0.05f, 1])
        {
            Stage.Press("Return");
            Play(pause);
        }
        Assert.Single(heard);
        Assert.Null(UIManager.Instance.GetPanel(FirstEnvelopPanel.Template));
    }
}

public class LetterScene : TestScene
{
    protected override void Open() => Show(FirstEnvelopPanel.Template).Get<FirstEnvelopPanel>()!.OnClickOpenLetter();
}

public class NoviceTipsScene : TestScene
{
    protected override void Open() => Show(NoviceTips.Template);

    [Fact]
    public void TheDrumSetIsTheChosenOneOutsideAFightToo()
    {
        GameData.CurrentScene = FightType.Main;
        Assert.True(Show(NoviceTips.Template).Get<NoviceTips>()!.gushiTf.Value);
    }

    [Theory]
    [InlineData("xinshou2Tf", true, 2, true)]
    [InlineData("xinshou3Tf", true, 4, true)]
    [InlineData("gaoshouTf", false, 4, false)]
    public void ACardSetsLayoutTapsAndSounds(string card, bool pads, int taps, bool newSounds)
    {
        Play(0.5f);
        Tap(card);
        Assert.Equal((pads, taps, newSounds), (PianoInputVo.OneButton, PianoInputVo.keyCount, GameMusicSpace.Static_IsPlayNewSound));
    }
}

public class GuideTopViewScene : TestScene
{
    private readonly List<string> _happened = [];
    private Node _target = null!;
    private NewGuideTopView _view = null!;

    protected override void Open()
    {
        _target = Content.Make("Button@01", UIManager.Instance.UIRoot)!;
        _target.Position = new Vector3(400, -280, 0);
        _target.Get<Button>()!.Clicks.Add(_ => _happened.Add("tapped"));
        var step = new GuideDBNode
        {
            triggerType = "0", isEnforce = 1, isBg = 1, diaLocation = "0,-100", descripe = "按这里。", descripeEN = "Press here.",
        };
        _view = NewGuideTopView.CreateGuide(_target, step, () => _happened.Add("done"));
        _view.Displaced = () => _happened.Add("displaced");
        Play(0.3f);
    }

    [Fact]
    public void TheCopyFollowsItsTargetAndPassesOneTapOn()
    {
        _target.Position = new Vector3(-300, 200, 0);
        Play(0.1f);
        Tap(_view.m_CloneObj!);
        Assert.Equal(["tapped", "done"], _happened);
        Assert.False(ShieldRay.isShield);
    }

    [Theory]
    [InlineData("onPress", "OnPress", true), InlineData("onHover", "OnHover", true), InlineData("onDoubleClick", "OnDoubleClick", null)]
    [InlineData("onDragEnd", "OnDragEnd", null)]
    public void AStepEndsWithWhatItsRowNamesAndNothingElse(string named, string done, bool? value)
    {
        _view.Hide();
        _view =
            NewGuideTopView.CreateGuide(_target, new() { triggerType = "0", isEnforce = 1, triggerEventType = named },
                () => _happened.Add("done"));
        Play(0.3f);
        var touched = _view.m_CloneObj!.Below<Box>()[0].Node;
        touched.Send("OnClick");
        Assert.DoesNotContain("done", _happened);
        touched.Send(done, value);
        Assert.Contains("done", _happened);
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(1, false)]
    public void WhatElseIsLiftedStandsWhereTheRowSays(int isOnStage, bool isShielded)
    {
        _view.Hide();
        Content.Make("Button@01", UIManager.Instance.UIRoot)!.Name = "second";
        _view = NewGuideTopView.CreateGuide(_target, new()
        {
            triggerType = "0", isEnforce = 1, is3DObject = isOnStage, finishInfo = $"{_target.Name},second",
            cloneLocation = "0,0,0|100,50,0", cloneBoxCollider = "0,1",
        }, () => { });
        Play(0.1f);
        var copy = _view.copies.Children[^1];
        Assert.Equal((new Vector3(100, 50, 0), true), (copy.Position, copy.Below<Box>()[0].Enabled));
        Assert.Equal(isShielded, ShieldRay.isShield);
    }

    [Fact]
    public void TheMaskGoesWithItsTarget()
    {
        _target.Destroy();
        Play(0.1f);
        Assert.Equal(["displaced"], _happened);
        Assert.False(UIManager.Instance.HasView(UIBaseType.NewGuideTopView));
    }
}
