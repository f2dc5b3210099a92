namespace Lantern.Game.Features.Home;

/// <summary>
/// A picture on the wall that follows the story: frame 1 shows the current land, 2 the leader of the next foes, 3 the newest partner.
/// </summary>
public class PhotoFrameSmallView : HomePiece
{
    private const int FirstLevel = 1001, LevelsPerLand = 1000, StationsPerLevel = 10, LastStation = 9,
        FirstPartner = 3000, AfterPartners = 4000;

    [Bound] public Picture photo = null!;

    /// <summary>Covers the picture that is part of the frame, once there is another one to show.</summary>
    [Bound] public Node? paper;

    public int frame;

    /// <summary>The pack with the uncropped picture; empty if the frame shows all of it.</summary>
    public string whole = "";

    public void Init()
    {
        var level = Math.Max(LevelSelectModelVo.Instance.getCurrentLevelId() % (LevelsPerLand * StationsPerLevel), FirstLevel);
        var picture = frame switch
        {
            1 => level / LevelsPerLand,
            2 => LeaderOf(level),
            _ => BattleQueueVo.Instance.AllDateList.Select(unit => unit.sID)
                .LastOrDefault(kind => kind is > FirstPartner and < AfterPartners),
        };
        photo.Name = picture == 0 ? "" : frame == 1 ? $"chapter_{picture}" : $"{picture}";
        paper?.Shown = picture != 0;
    }

    protected override void OnShown()
    {
        Follow(HomeEvents.CC_Hero_State, Redraw);
        Hear(HomeEvents.C_Change_PhotoFrame, _ => Redraw());
    }

    // A broken frame shows no picture.
    private void Redraw()
    {
        Init();
        var prop = Node.Get<HomeProp>()!;
        (photo.Gray, photo.Node.Shown) = (prop.IsGrey, !prop.isBroken);
    }

    private static int LeaderOf(int level) => Enumerable.Range(1, LastStation).Reverse()
        .Select(station => EntityManager.getInstance().getFoeDBNodeByItemId(level * StationsPerLevel + station)?.IconID ?? 0)
        .FirstOrDefault(model => model > 0);
}

/// <summary>The same picture, enlarged.</summary>
public class PhotoFrameShow : Component
{
    public const string Template = "TipsPhotoFrame@0";

    [Bound] public Picture photoFrame = null!;

    public void Init(PhotoFrameSmallView small) =>
        (photoFrame.Pack, photoFrame.Name, photoFrame.Gray) =
            (small.whole == "" ? small.photo.Pack : small.whole, small.photo.Name, small.photo.Gray);
}
