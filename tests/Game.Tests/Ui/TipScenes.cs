/*
 * Puts up the tips, boxes and hints of the game as scenes and checks how each one leaves the
 * screen. A scene's Open shows the tip before the test body runs, so any Play inside Open counts
 * towards the times in the tests. The tests then tap, send press messages or let time pass, and
 * look for what is left under the UIRoot. Most time limits are pinned from both sides, with one
 * check just before the end and one just after it.
 */
namespace Lantern.Game.Tests;

public class ToastScene : TestScene
{
    protected override void Open() => Tips.CreateTipsText("体力不足，喝口茶再来吧");

    [Fact]
    public void ANewToastReplacesTheOldBlocksNothingAndGoesWhenItIsReadEvenInAPause()
    {
        // With the game's time stopped, the toast can only disappear if it counts real time.
        Now.Scale = 0;
        Play(2.1f);
        Assert.Empty(UIManager.Instance.UIRoot!.Below<TipsText>());
        // Reading time grows with the text: the short toast from Open is gone within 2.1 s, while
        // these 80 characters stay past 4.9 s and are gone by 5.1 s.
        var toast = Tips.CreateTipsText(new string('长', 80))!;
        Play(4.9f);
        Assert.Same(toast, UIManager.Instance.UIRoot!.Below<TipsText>().Single().Node);
        Assert.Equal(1080, toast.Get<TipsText>()!.widgetContent!.Width, 0.01f);
        // A tap that finds no receiver returns null, which shows that the toast lets touches
        // through.
        Assert.Null(Stage.Tap(toast));
        Play(0.2f);
        Assert.False(toast.Alive());
    }
}

public class TipsBoxScene : TestScene
{
    private int _confirmed;

    protected override void Open()
    {
        Tips.CreateTipsBox(() => _confirmed++, "确定要卖掉这三件装备吗？卖掉以后就找不回来了。");
        Play(0.3f);
    }

    [Theory]
    [InlineData("m_confirm", 1)]
    [InlineData("m_cancel", 0)]
    public void EitherAnswerClosesTheBoxAndCountsOnce(string button, int confirmed)
    {
        Tap(button);
        // The second tap follows with no frame in between, while the box may still be closing, and
        // must not run the callback again.
        Tap(button);
        Play(0.2f);
        Assert.Equal((confirmed, false), (_confirmed, Visible(button)));
    }

    [Fact]
    public void ABoxWithTwoCallbacksLeavesClosingToThem()
    {
        // The box from Open has the same button names, so it has to go first or the taps could
        // land on it.
        UIManager.Instance.RemoveThePanel(UIBaseType.TipsBox);
        // Given two callbacks, each receives the box and must close it itself. Confirming here
        // only counts, so the box is still there 0.3 s later to be cancelled, and the second
        // callback destroys it.
        Tips.CreateTipsBox(_ => _confirmed++, box => box.Destroy(), "?");
        Play(0.3f);
        Tap("m_confirm");
        Play(0.3f);
        Tap("m_cancel");
        Assert.Equal((1, false), (_confirmed, Visible("m_cancel")));
    }
}

public class GameRuleScene : TestScene
{
    /// <summary>
    /// Twelve numbered paragraphs made from one sentence give the panel a long text with bold
    /// markup and line breaks.
    /// </summary>
    protected override void Open() => Tips.CreateTipsGameRule("规则说明", string.Concat(Enumerable.Range(1, 12).Select(rule =>
        $"[b]{rule}.[/b] 跟着鼓点敲出四拍，戏班就会听令而动。连续三次敲对会进入狂热，伤害更高，脚步更快。\n")));
}

public class TwoLanguageTipScene : TestScene
{
    private DisappearTips _tip = null!;

    protected override void Open()
    {
        _tip = ShowTip();
        Play(0.6f);
    }

    [Fact]
    public void TheChosenLanguageCarriesOverToTheNextTip()
    {
        Assert.StartsWith("元宵", TextOf("body"));
        Tap("Language_change");
        Stage.Tap(new Vector2(40, 40));
        Play(0.2f);
        // The shield is static, so a closing tip has to release it or it would stay on after the
        // tip is gone.
        Assert.Equal((false, false), (_tip.Alive(), ShieldRay.isShield));
        // A new tip starts in English without a tap, so the choice must be kept outside the tip
        // that was destroyed.
        Assert.StartsWith("Yuanxiao", ShowTip().body!.Text);
    }

    [Fact]
    public void ALockedTipStays()
    {
        _tip.isLockThisPanel = true;
        Stage.Tap(new Vector2(40, 40));
        // The wait is longer than the 0.2 s in which an unlocked tip closes after the same tap, so
        // surviving it is due to the lock.
        Play(0.3f);
        Assert.True(_tip.Alive() && ShieldRay.isShield);
    }

    private DisappearTips ShowTip()
    {
        var tip = Show("TipsWarning@0").Get<DisappearTips>()!;
        // Both languages are handed over together; the tip shows the one chosen last.
        tip.setBodyText("元宵饿了，喂它一点吃的吧。", "Yuanxiao is hungry. Give it something to eat.");
        return tip;
    }
}

public class BubbleScene : TestScene
{
    protected override void Open()
    {
        var corner = new Node("Corner", UIManager.Instance.UIRoot) { Position = new Vector3(-600, 320, 0) };
        Tips.CreateTipsMini(corner, 0, 120, 45, 800);
        // The clock's position is relative to Corner, which puts it at 400, -180 under the root.
        Tips.CreateCountDownTipsMini2(new Node("Clock", corner) { Position = new Vector3(1000, -500, 0) });
        _ = new ToolTipModule();
        DispatchMethod.dispatchEvent(UiEvents.TOOLTIP_MODEL_ADD, new ToolTipVo { txt = "跟上鼓点！" });
    }

    [Fact]
    public void ANewerToolTipGetsItsOwnFullTime()
    {
        Play(1.5f);
        DispatchMethod.dispatchEvent(UiEvents.TOOLTIP_MODEL_ADD, new ToolTipVo { txt = "second", time = 1 });
        // The second tip has 1 s of its own: it is alone on screen after 0.9 s and gone after 1.1
        // s. A timer left over from the first tip must not remove it early.
        Play(0.9f);
        Assert.Equal("second", UIManager.Instance.UIRoot!.Below<ToolTips>().Single().label.Text);
        Play(0.2f);
        Assert.Empty(UIManager.Instance.UIRoot.Below<ToolTips>());
    }
}

public class HintScene : TestScene
{
    protected override void Open()
    {
        Show("TipsHangUp@0").Position = new Vector3(0, -150, 0);
        Show("TipsGuideClick@01");
        Show(TestTemplates.Add("Clock@01", """<node><label bind="m_timer"><CountDownPanel m_ShowTips="true"/></label></node>"""));
        // The press is left open on purpose, since the countdown tip shows while the timer is
        // held; the test releases it later.
        Find("m_timer").Send("OnPress", true);
    }

    [Fact]
    public void EachHintGoesInItsOwnWay()
    {
        Assert.True(Visible("TipsCountDown@0(Clone)"));
        Play(0.5f);
        Find("m_timer").Send("OnPress", false);
        Play(2.6f);
        Tap("TipsHangUp@0(Clone)");
        // The countdown tip goes on release and the hang-up tip on its tap, while the guide hint
        // gets no action of its own. The timer's label belongs to the scene and is left out.
        Assert.DoesNotContain(UIManager.Instance.UIRoot!.Below<Label>(), label => label.Node.Name != "m_timer");
    }
}

public class TransitionScene : TestScene
{
    protected override void Open() => Tips.CreateUITransitionEffect(0.7f);

    [Fact]
    public void GoesASecondAfterItsDelay()
    {
        // A delay of 0.7 s plus one second ends at 1.7 s, between the checks at 1.6 s and 1.9 s.
        Play(1.6f);
        Assert.True(Visible("UITransitionEffect@01(Clone)"));
        Play(0.3f);
        Assert.False(Visible("UITransitionEffect@01(Clone)"));
    }
}
