/*
 * Shows one piece of equipment on a panel with a button that turns its worn flag on and off. Open
 * gathers the values into a HeroModelVo, and the model makes the view from it. A click on the
 * background starts the closing slide; at its end the view sends EUIP_UPDATE, which the model
 * hears and answers by disposing of itself and the view. The worn flag is written straight to
 * ReadEntity.HeroTec, so it outlives the panel.
 */
namespace Lantern.Game.Legacy;

/// <summary>The camp's panel about one piece of the old heroes' equipment.</summary>
public class CampEuipModel(HeroModelVo data) : ModelBase<HeroModelVo>(data)
{
    public CampEuipView? view;

    /// <summary>Shows one of the old pieces, and the technique of the same number.</summary>
    public static CampEuipModel Open(int number)
    {
        var piece = ReadEntity.getEquipments()[number];
        // The remainder keeps the index within HeroTec, which must not be empty: with 4
        // techniques, piece 6 gets technique 2 and shares its flag with piece 2.
        var technique = number % ReadEntity.HeroTec.Count;
        return new CampEuipModel(new HeroModelVo
        {
            ename = piece.name, atk = piece.atk, crit = piece.crit, def = piece.def, speed = piece.speed,
            euipnum = technique, tipnum = number, ifon = ReadEntity.HeroTec[technique].ison,
        });
    }

    public override void create(HeroModelVo da)
    {
        view = new CampEuipView(da);
        base.create(da);
    }

    public override void addEvent() => Listen(CampEvents.EUIP_UPDATE, Close);

    public override void dispose()
    {
        base.dispose();
        view?.dispose();
        // Cleared so that a second dispose finds no view to tear down again.
        view = null;
    }

    private void Close(object? _) => dispose();
}

/// <summary>A piece's four values, and the button that wears it or takes it off.</summary>
public class CampEuipView(HeroModelVo data) : ViewBase<HeroModelVo>(data)
{
    public const string Template = "CampEuip@0";

    public Node view = null!, haveon = null!;
    public Label lab0 = null!, lab1 = null!, lab2 = null!, lab3 = null!, tab0 = null!, tab1 = null!, euipname = null!;
    public int euipnum, tipnum, ifon;

    private Node _sheet = null!;

    public override void create(HeroModelVo data)
    {
        view = Content.Make(Template, UIManager.Instance.UIRoot)!;
        (lab0, lab1, lab2, lab3) = (Text("euippro0"), Text("euippro1"), Text("euippro2"), Text("euippro3"));
        (tab0, tab1, euipname) = (Text("atk"), Text("crit"), Text("btn_label"));
        (haveon, _sheet) = (view.Search("icon")!, view.Search("TweenBg")!);
        (lab0.Text, lab1.Text, lab2.Text, lab3.Text) = ($"{data.atk}", $"{data.crit}", $"{data.def}", $"{data.speed}");
        (tab0.Text, tab1.Text) = ($"{data.atk}", data.ename);
        (euipnum, tipnum, ifon) = (data.euipnum, data.tipnum, data.ifon);
        setpic();
        base.create(data);
    }

    public void setpic()
    {
        haveon.Shown = ifon != 0;
        euipname.Text = ifon != 0 ? DisplayLanguage.Pick("卸下", "Take Off") : DisplayLanguage.Pick("装备", "Wear");
    }

    public void unload(Node _)
    {
        // Turns 0 into 1 and 1 into 0, in the shared list and in the view's copy at once; setpic
        // then redraws from the copy.
        ReadEntity.HeroTec[euipnum].ison = ifon = 1 - ifon;
        setpic();
    }

    public void close(Node _)
    {
        var slide = _sheet.Get<MoveTween>()!;
        // Hooked up before Back starts, so that the end of the slide can't be missed.
        slide.Done.Add(_ => DispatchMethod.dispatchEvent(CampEvents.EUIP_UPDATE));
        slide.Back();
    }

    public override void addEvents()
    {
        view.Search("btn_use")!.Get<Button>()!.Clicks.Add(unload);
        view.Search("euipbg")!.Get<Button>()!.Clicks.Add(close);
    }

    public override void dispose()
    {
        base.dispose();
        view.Destroy();
        ResourcesManager.Remove(Template);
    }

    private Label Text(string name) => view.Search(name, part: false)!.Get<Label>()!;
}
