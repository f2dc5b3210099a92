namespace Lantern.Game.Features.Home;

/// <summary>The bowl, what a meal leaves on the floor, and furniture that changes or breaks.</summary>
public class CFood : HomePiece
{
    private const float FlySeconds = 30, LongestMeal = 4, StepsAway = 20;
    private const int HideBowl = -1, ShowBowl = -2;

    /// <summary>The looks of the bowl, empty first.</summary>
    public string[] eats = [];

    /// <summary>The looks that each piece of furniture can have.</summary>
    public string[] lights = [], teapoys = [], sofas = [], cabinets = [], photoFrames = [], freezers = [], grass = [];

    /// <summary>Whether furniture changes when the server says so. The bush in the garden always does.</summary>
    public bool isReceiveEvent = true;

    [Bound] public HomeProp bowl = null!;
    [Bound] public Picture meal = null!;
    [Bound] public Node flies = null!;

    /// <summary>What lies on the floor: one dropping, two, or three.</summary>
    [Bound] public List<Node> shits = [];

    // The bowl's look, and the one that a hidden bowl has when it is shown again (-1: it is not hidden).
    private int _look, eatIdx = -1;

    // Where the companion last found the bowl, and the game time at which the flies come (-1: none are due).
    private Vector3 eatPos1;
    private float shitTime = -1;

    // Registered for good, as props also change while the room is hidden: the bush is mended in the garden.
    protected override void OnMade()
    {
        foreach (var (name, prop, looks) in new[]
        {
            (HomeEvents.C_Change_Light, "lamp", lights), (HomeEvents.C_Change_Teapoy, "teapoy", teapoys),
            (HomeEvents.C_Change_Sofa, "couch1", sofas), (HomeEvents.C_Change_Cabiner, "sideTable1", cabinets),
            (HomeEvents.C_Change_PhotoFrame, "photoFrame1", photoFrames), (HomeEvents.C_Change_Freezer, "fridge1", freezers),
            (HomeEvents.C_Change_Grass, "bush", grass),
        })
        {
            DispatchMethod.registerEvent(name, change => OnChange(prop, looks, change), this);
        }
    }

    protected override void OnShown()
    {
        Hear(HomeEvents.SC_Hero_Food, OnMeal);
        Hear(HomeEvents.C_Hero_Food, look => OnBowl(CommonTool.ToInt32(look)));
        Hear(HomeEvents.C_Hero_Shit, dropping => OnDropping(CommonTool.ToInt32(dropping)));
        Hear(HomeEvents.C_Move_Food, OnMoveFood);
        Hear(HomeEvents.C_Find_Food, _ => FindFood());
        Hear(HomeEvents.SC_FoodMovePos, OnWalkToFood);
        OnDropping(Companion["dirty"] - 1);
        OnBowl(0);
        eatPos1 = bowl.Node.Position;
    }

    protected override void OnFrame()
    {
        if (shitTime < 0 || Now.Game < shitTime) return;
        (shitTime, flies.Shown) = (-1, true);
    }

    private void OnMeal(object? reply)
    {
        if (reply is not (List<object> and [_, var item, ..]) || GoodsVO.Of(CommonTool.ToInt32(item), 1) is not { } food) return;
        (meal.Name, meal.Node.Shown) = ($"{food.m_ItemDBNode?.iconID}", true);
        DispatchMethod.dispatchEvent(PlotCommand.UseGoods, new Dictionary<string, object> { ["gvo"] = food, ["num"] = 1 });
        CompanionFigure.Current?.Eat(bowl.Node.Position.X, EmptyBowl);
        Cancel(EmptyBowl);
        Later(EmptyBowl, LongestMeal);
    }

    private void EmptyBowl()
    {
        meal.Node.Shown = false;
        OnBowl(0);
    }

    private void OnBowl(int look)
    {
        if (eatIdx >= 0 && look != ShowBowl)
        {
            eatIdx = look;
            return;
        }
        if (look == ShowBowl)
        {
            if (eatIdx < 0) return;
            (look, eatIdx) = (eatIdx, -1);
        }
        if (look == HideBowl && bowl.Node.Shown) eatIdx = _look;
        bowl.Node.Shown = look >= 0 && look < eats.Length;
        if (bowl.Node.Shown) bowl.Show(eats[_look = look]);
    }

    private void OnMoveFood(object? move)
    {
        if (move is not (List<object> and [Vector3 offset, float seconds])) return;
        bowl.Node.MoveTo(bowl.Node.Position + offset, seconds);
        Later(FindFood, seconds);
    }

    // The companion only walks to the bowl if it is no longer where he last found it.
    private void FindFood()
    {
        if (Vector3.Distance(bowl.Node.Position, eatPos1) < StepsAway || Companion.IsAsleep) return;
        var place = bowl.Node.Position;
        RoleManager.Request(HomeEvents.CS_FoodMovePos, CompanionVo.UnitId,
            FormattableString.Invariant($"({place.X:0.0}, {place.Y:0.0}, {place.Z:0.0})"));
    }

    private void OnWalkToFood(object? reply)
    {
        if (reply is not (List<object> { Count: > 0 }) || CompanionFigure.Current is not { } figure) return;
        var (told, place) = (new Reply(reply), eatPos1 = bowl.Node.Position);
        var arrival = told.Count > 2 ? (RoleMotionType)(int)told.Number(2) : RoleMotionType.idle;
        figure.Visit(place.X, (RoleMotionType)(int)told.Number(0), arrival,
            () => RoleManager.Request(HomeEvents.CS_ActionPlayed, CompanionVo.UnitId, $"{arrival}"));
    }

    private void OnChange(string prop, string[] looks, object? change)
    {
        if (change is not (List<object> and [var variant, .. var rest]) || (!isReceiveEvent && looks != grass)) return;
        var place = CommonTool.ToInt32(variant);
        if (place < 0 || place >= looks.Length || Node.Above<HomeView>()?.Node.Search(prop, hidden: true)?.Get<HomeProp>() is not { } piece)
            return;
        var broken = rest is [var flag, ..] && CommonTool.ToInt32(flag) != 0;
        piece.Change(looks == lights && DayToNight.isOpenLight ? "lamp_on" : looks[place], broken);
        if (looks != sofas || Node.Search("cushion", hidden: true)?.Get<HomeProp>() is not { } cushion) return;
        cushion.mendedWith = prop;
        cushion.Change("cushion", broken);
    }

    private void OnDropping(int which)
    {
        foreach (var (place, dropping) in shits.Index()) dropping.Shown = place == which;
        if (which < 0 || which >= shits.Count) (shitTime, flies.Shown) = (-1, false);
        else if (shitTime < 0 && !flies.Shown) shitTime = Now.Game + FlySeconds;
    }
}
