namespace Lantern.Game.Features.Partners;

/// <summary>One card of a draw. While face down, the best ones glow and tremble.</summary>
public class PickCardResultItem : Component
{
    public const float EntranceTweenDuration = 0.45f, EntranceTweenDelay = 0.08f;

    private const float EntranceWay = 1500, EntranceTilt = -15, HalfTurnSeconds = 0.2f, LookSeconds = 0.5f, BestLookSeconds = 0.2f;
    private const int FirstFromTheLeft = 3, LastFromTheLeft = 6;

    private static readonly Vector3 EdgeOn = new(0, 90, 0);

    /// <summary>At every tap, this node is sent the operation <see cref="ClickEvent"/> with the card.</summary>
    public Node? ClickReceiver;
    public string ClickEvent = "";

    [Bound] public Node nodeClosed = null!, nodeOpened = null!, nodeOmen = null!, nodeNew = null!, nodeOwned = null!;
    [Bound] public Picture spriteQuality = null!, spriteSign = null!, textureIcon = null!, glow = null!;
    [Bound] public Label labelName = null!;
    [Bound] public Particles bloom = null!;

    public int partnerId { get; private set; }
    public int Quality { get; private set; }
    public bool hasOpened { get; private set; }

    /// <summary>The card is being turned, or has been.</summary>
    public bool IsTurning { get; private set; }

    private static bool Skips => PickCardVo.Instance.isSkipAnimation;

    public static PickCardResultItem Create(Node parent) => GoodsLook.Make<PickCardResultItem>("PickCardResultItem@01", parent);

    public void Init(int partnerId, int index)
    {
        this.partnerId = partnerId;
        if (ConfigManager.Instance.GetMonsterDBNode(partnerId) is not { } row) return;
        (Quality, labelName.Text, textureIcon.Name) = (row.initQuality, this.GetText(row.nameID), $"{row.portraitID}");
        spriteQuality.Name = $"PickCard-Opened00{PickCardPanel.ConvertQuality(Quality)}";
        spriteQuality.Color = glow.Color = PartnerViewUtility.ColourOf(Quality);
        PartnerViewUtility.LoadQuality(partnerId, 0, spriteSign);
        nodeOmen.Shown = glow.Node.Shown = Quality >= PickCardModule.MaxPartnerQuality;
        nodeClosed.Get<Tween>()!.Enabled = nodeOmen.Shown;

        // Of several copies in one draw only the first is new.
        var cards = PickCardVo.Instance.PickCardRet.pickCardData;
        nodeNew.Shown = PartnerBagVo.Instance.IsNewPartner(partnerId) && cards.FindIndex(card => card.heroId == partnerId) == index;
        nodeOwned.Shown = !nodeNew.Shown;
        if (!Skips) FlyIn(index);
    }

    public IEnumerator<Rest> OpenCard()
    {
        IsTurning = true;
        nodeClosed.Get<Tween>()!.Enabled = false;
        if (!Skips)
        {
            AudioManager.Instance.PlaySound(AudioType.Sound_UI, "Cards_open_01_001");
            nodeClosed.TurnTo(EdgeOn, HalfTurnSeconds, Ease.In).Real = true;
            yield return Rest.Real(HalfTurnSeconds);
            nodeOpened.Angles = EdgeOn;
            nodeOpened.TurnTo(Vector3.Zero, HalfTurnSeconds).Real = true;
        }
        (nodeClosed.Shown, nodeOpened.Shown) = (false, true);
        glow.Node.Shown = bloom.Node.Shown = Quality > PickCardModule.PlainQuality;
        yield return Rest.Real(Quality < PickCardModule.MaxPartnerQuality ? LookSeconds : BestLookSeconds);
        hasOpened = true;
    }

    [Op] public void OnClick() => ClickReceiver?.Send(ClickEvent, this);

    private void FlyIn(int index)
    {
        var side = index is >= FirstFromTheLeft and <= LastFromTheLeft ? -1 : 1;
        (Node.Position, Node.Angles) = (new Vector3(side * EntranceWay / Node.Parent!.Scale.X, 0, 0), new Vector3(0, 0, EntranceTilt));
        var flight = Node.MoveTo(Vector3.Zero, EntranceTweenDuration, Ease.OutCubic);
        var sway = Node.TurnTo(Vector3.Zero, EntranceTweenDuration, Ease.OutBack);
        flight.Wait = sway.Wait = index * EntranceTweenDelay;
        flight.Real = sway.Real = true;
    }
}
