using System.Numerics;

namespace Lantern.Engine.Tests;

public class DrawingTests : PaintedStage
{
    private const string Red = """art="p/white" color="FF0000" """, Blue = """art="p/white" color="0000FF" """;

    [Theory]
    [InlineData($"""<panel><picture {Blue}/><picture {Red}/></panel>""")]
    [InlineData($"""<panel><picture {Red} depth="2"/><picture {Blue} depth="1" at="0 0 -9"/></panel>""")]
    [InlineData($"""<panel><picture {Blue} depth="3"><picture {Red}/></picture></panel>""")]
    [InlineData($"""<node><picture {Red}/><picture {Blue} depth="5" at="0 0 1"/></node>""")]
    [InlineData($"""<node><panel depth="2"><picture {Red}/></panel><panel depth="1"><picture {Blue} depth="99"/></panel></node>""")]
    [InlineData($"""<node><picture {Red} queue="4100"/><panel depth="50"><picture {Blue}/></panel></node>""")]
    [InlineData($"""
        <node><puppet><part {Blue} depth="9"/></puppet><puppet><part {Red} depth="2"/><part {Blue} depth="1"/></puppet></node>
        """)]
    [InlineData($"""
        <node><Camera order="2" sees="32"/><picture {Red} layer="UI"/><node><Camera order="1" sees="1"/></node><panel>
        <picture {Blue}/></panel></node>
        """)]
    public void RedIsOnTop(string scene)
    {
        Make(scene);
        Assert.Equal("FF0000", Seen((0, 0)));
    }

    [Fact]
    public void AnEffectPinnedToAWidgetLiesBetweenItAndTheNext()
    {
        var root = Make($"""
            <node>
              <panel name="panel"><picture name="low" {Blue} size="90 90" depth="4"/><picture {Blue} size="10 10" depth="7"/></panel>
              <picture name="effect" {Red}/>
            </node>
            """);
        root.Find("effect")!.Get<Picture>()!.Queue = root.Find("panel/low")!.Get<Picture>()!.Queue + 1;
        Assert.Equal("0000FF FF0000 0000FF", Seen((0, 0), (15, 0), (40, 0)));
        var panel = root.Find("panel")!.Get<Panel>()!;
        Assert.Equal((10_000, 10_002), (panel.FirstQueue, panel.LastQueue));
    }

    [Theory]
    [InlineData("""art="p/halves" size="200 200" """, "FF0000 0000FF FF0000 0000FF")]
    [InlineData("""art="p/halves" size="200 200" flipX="true" """, "0000FF FF0000 0000FF FF0000")]
    [InlineData("""art="p/halves" size="200 200" turn="90" """, "0000FF 0000FF FF0000 FF0000")]
    [InlineData("""art="p/halves" size="200 200" turn="0 180 0" """, "0000FF FF0000 0000FF FF0000")]
    [InlineData("""art="p/halves" size="200 200" tiled="true" at="10 0" """, "FF0000 FF0000 FF0000 FF0000")]
    [InlineData("""art="p/halves" size="200 200" gray="true" """, "4A4339 1C1A16 4A4339 1C1A16")]
    [InlineData("""art="p/frame" size="200 200" """, "00FF00 00FF00 00FF00 00FF00")]
    [InlineData("""art="p/frame" size="180 400" """, "FF0000 FF0000 FF0000 FF0000")]
    [InlineData("""art="p/white" size="200 200" fill="Across" amount="0.5" """, $"FFFFFF {Night} FFFFFF {Night}")]
    [InlineData("""art="p/white" size="200 200" fill="Up" amount="0.5" invert="true" """, $"FFFFFF FFFFFF {Night} {Night}")]
    [InlineData("""art="p/white" size="200 200" fill="Round" amount="0.6" """, $"{Night} FFFFFF {Night} FFFFFF")]
    [InlineData("""art="p/white" size="200 200" pivot="TopLeft" """, $"{Night} {Night} {Night} FFFFFF")]
    public void APictureIsDrawnAsAsked(string attributes, string corners)
    {
        Make($"<panel><picture {attributes}/></panel>");
        Assert.Equal(corners, Seen((-85, 85), (85, 85), (-85, -85), (85, -85)));
    }

    /// <summary>
    /// Rounding may leave a hair's breadth between two strips of one picture. If a pixel's middle lies in it, it would show as a gap.
    /// </summary>
    [Fact]
    public void NeighboursMeetWithoutAGap()
    {
        var root = Make("""<node><node name="upper"/><node name="lower"/></node>""");
        Fill("upper", 40, 10.5f);
        Fill("lower", 10.49997f, -20);
        Assert.Equal("FFFFFF FFFFFF FFFFFF", Seen((0, 12), (0, 11), (0, 10)));

        void Fill(string name, float top, float bottom) => root.Find(name)!.Add<Shape>().Set(
            [new(-20, top, 0), new(20, top, 0), new(20, bottom, 0), new(-20, bottom, 0)], [],
            [Color.White, Color.White, Color.White, Color.White]);
    }

    [Fact]
    public void ClipsIntersectAndAlphasMultiply()
    {
        var root = Make("""
            <panel clip="100 400" alpha="0.5">
              <picture art="p/white" size="400 400" color="000000" queue="3000"/>
              <panel clip="400 100"><picture art="p/white" size="400 400"/></panel>
            </panel>
            """);
        Assert.Equal($"838289 060412 {Night}", Seen((0, 0), (0, 60), (60, 0)));
        root.FadeTo(0, 0.1f);
        Stage.Play(0.2f);
        Assert.Equal(Night, Seen((0, 0)));
    }

    [Fact]
    public void ALookRollsAndFlashes_AndALightDims()
    {
        var picture = Make("""<picture art="p/halves" size="200 200"/>""").Get<Picture>()!;
        picture.Look.Shift = new Vector2(1.25f, 0);
        Assert.Equal("FF0000 0000FF FF0000", Seen((-75, 0), (-25, 0), (75, 0)));
        new Node("lamp").Add<Light>().Intensity = 0.2f;
        Assert.Equal("330000", Seen((-75, 0)));
        picture.Look.Flash = Color.White;
        Assert.Equal("FFFFFF", Seen((-75, 0)));
    }

    [Fact]
    public void ALargePictureLosesOnlyItsEmptyParts()
    {
        Art("land", 600, """<rect x="31" y="300" width="3" height="3" fill="#fff"/><rect y="500" width="600" height="100" fill="#f00"/>""");
        Make("""<picture art="p/land"/>""");
        Stage.Picture();
        Assert.Equal($"FFFFFF FFFFFF FF0000 {Night}", Seen((-269, 0), (-267, -2), (299, -299), (0, 100)));
    }

    [Fact]
    public void PicturesAreFoundByNumber_AndBadOnesNameFileAndLine()
    {
        File("art/p/numbers.txt", "7 white\n8 8\n");
        File("art/p/headless.svg", "\n\n<svg width='x'/>");
        Art("torn", 40, "\n<g>");
        Assert.Same(Content.Image("p", "white"), Content.Image("p", "7"));
        Assert.Null(Content.Image("p", "8"));
        Assert.Null(Content.Image("p", "headless"));
        Assert.Null(Image.From([1, 2, 3]));
        Make($"""<node><picture {Red}/><picture art="p/torn"/></node>""");
        Assert.Equal("FF0000", Seen((0, 0)));
        Assert.Contains(Logged, line => line.StartsWith("[Error] art/p/headless.svg(3)"));
        Assert.Contains(Logged, line => line.StartsWith("[Error] art/p/torn.svg(2)"));
    }

    [Fact]
    public void ACaptureIsTheNextFrameBlurred()
    {
        Make("""<picture art="p/halves" size="1280 720"/>""");
        Image? shot = null;
        Stage.Capture(20, image => shot = image);
        Stage.Frame();
        var file = Image.From(shot!.Encode("png"))!;
        Assert.Equal((1280, 720), (shot.Width, shot.Height));
        Assert.Equal("FF0000", Hex(file.ColorAt(0, 0)));
        Assert.InRange(file.ColorAt(file.Width / 2 - 3, 50).B, 0.2f, 0.5f);
    }

    [Fact]
    public void AStillFrameAllocatesNothing()
    {
        Make("""
            <panel clip="300 300" scroll="y">
              <grid cell="50 50" perLine="5"><button art="p/frame" times="40">
              <label text="灯 [b]a" outline="Outline" left="0" right="1"/></button></grid>
            </panel>
            """);
        var painter = Stage.Service<Painter>();
        long least = long.MaxValue;
        for (var frame = 0; frame < 40; frame++)
        {
            // The runtime itself allocates now and then, when it recompiles a method, so the least of several tries counts.
            var before = GC.GetAllocatedBytesForCurrentThread();
            Stage.Frame();
            painter.Paint(Stage, Stage.Width, Stage.Height, single: false);
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }
        Assert.Equal(0, least);
        Assert.Single(painter.Batches);
    }

    [Theory]
    [InlineData("", true)]
    [InlineData("at='0.4 0'", true)]
    [InlineData("turn='10'", false)]
    [InlineData("scale='1.1 1.1 1'", false)]
    public void OnlyWhatHasThePixelsOfTheViewIsReadWithoutAFilter(string attributes, bool isExact)
    {
        Make($"<panel><picture art='p/halves' size='200 100' {attributes}/></panel>");
        var painter = Stage.Service<Painter>();
        painter.Paint(Stage, Stage.Width, Stage.Height, single: true);
        Assert.Equal(isExact, Assert.Single(painter.Batches).IsExact);
    }

    [Fact]
    public void FullSheetsAreThrownAwayAndWhatIsShownIsCutAgain()
    {
        var root = Make("""<panel><picture name="p" art="p/halves" at="-300 0"/><label font="100" text="█"/></panel>""");
        var (painter, picture) = (Stage.Service<Painter>(), root.Find("p")!.Get<Picture>()!);
        for (var i = 0; i < 400 && painter.Sheets.Generation == 1; i++)
        {
            (picture.Width, picture.Height) = (390 - i % 20, 390 - i / 20);
            painter.Paint(Stage, Stage.Width, Stage.Height, single: true);
        }
        Assert.Equal(2, painter.Sheets.Generation);
        Assert.Equal("FF0000 FFFFFF", Seen((-400, 0), (0, 0)));

        // The picture's earlier size was copied to the new sheet, so it need not be cut again.
        Assert.False(painter.Sheets.CutOf(picture.Image!, new Vector2(picture.Width + 1, picture.Height) / picture.Image!.Size).Pending);
    }

    /// <summary>Sheets are tidied in the background. The end of that must neither hold up the game nor make a picture vanish.</summary>
    [Fact]
    public void TidyingUpCopiesLittleInAnyFrame_AndWhatIsShownStays()
    {
        var (sheets, image, textures) = (new Sheets(), Content.Image("p", "halves")!, new TaskCompletionSource<uint>());
        textures.SetResult(1);
        sheets.Load = _ => textures.Task;
        var cuts = Enumerable.Range(0, 120).Select(i => sheets.CutOf(image, new Vector2(380 - i % 12, 380 - i / 12) / image.Size)).ToList();
        sheets.AwaitImages(all: true);

        // Most pictures are out of sight when the tidying begins, and in sight again before it ends.
        textures = new TaskCompletionSource<uint>();
        Play(cuts[..10]);
        for (var frame = 0; frame < 20; frame++) Play(cuts);
        textures.SetResult(1);
        Assert.True(SpinWait.SpinUntil(() => Play(cuts) > 1, 60_000));
        for (var frame = 0; frame < 200; frame++) Assert.Equal(2, Play(cuts));

        int Play(List<Cut> seen)
        {
            seen.ForEach(sheets.Use);
            sheets.Shared.ForEach(sheet => sheet.Fresh.Clear());
            sheets.BeginFrame(1);
            Assert.InRange(sheets.Shared.Sum(sheet => sheet.Fresh.Sum(box => (box.Right - box.Left) * (box.Bottom - box.Top))), 0,
                400 * 400);
            Assert.All(cuts, cut => Assert.True(cut is { Pending: false, Sheet.Dropped: false }));
            return sheets.Generation;
        }
    }

    [Fact]
    public void ImagesOfMixedHeightsFillTheGapsOfEarlierSheets()
    {
        var (sheets, image) = (new Sheets(), Content.Image("p", "halves")!);
        var cuts = Enumerable.Range(0, 720)
            .Select(i => sheets.CutOf(image, new Vector2(100 + i / 12, 30 + i % 12 * 32) / image.Size)).ToList();
        sheets.AwaitImages(all: true);
        var room = cuts.Select(cut => cut.Sheet).Distinct().Sum(sheet => sheet.Pixels.Length);
        Assert.InRange(cuts.Sum(cut => cut.Width * cut.Height), room / 2, room);
    }

    [Fact]
    public async Task WhatIsAskedForLastIsDrawnFirst()
    {
        var (draughtsmen, drawn) = (new Draughtsmen(1), new List<int>());
        using ManualResetEventSlim began = new(), goOn = new();
        Task Ask(Action draw) => Task.Factory.StartNew(draw, default, TaskCreationOptions.None, draughtsmen);
        var first = Ask(() =>
        {
            began.Set();
            goOn.Wait();
        });
        began.Wait();
        var others = Enumerable.Range(1, 3).Select(picture => Ask(() => drawn.Add(picture))).ToArray();
        goOn.Set();
        await Task.WhenAll([first, .. others]);
        Assert.Equal([3, 2, 1], drawn);
    }

    [Fact]
    public void NoSheetIsLargerThanADisplayTakes()
    {
        var (sheets, image) = (new Sheets(), Content.Image("p", "halves")!);
        Assert.InRange(sheets.CutOf(image, new Vector2(9000, 500) / image.Size).Sheet.Width, 4000, 4096);
        sheets.AwaitImages(all: true);
    }

    [Fact]
    public void ParticlesFlyAndEnd_AndPlayAgainWhenShown()
    {
        var node = Make("""
            <particles art="p/white" burst="1" length="0.1" life="1" velocity="200" direction="0" spread="0" variety="0"/>
            """);
        Stage.Play(0.5f);
        Assert.Equal($"{Night} FFFFFF", Seen((0, 0), (100, 0)));
        Stage.Play(0.6f);
        Assert.False(node.Get<Particles>()!.Playing);
        node.Shown = false;
        node.Shown = true;
        Assert.True(node.Get<Particles>()!.Playing);
    }

    [Fact]
    public void InAWindowAThingComesUpSoftlyAndFadesAfterItIsGone()
    {
        var painter = Stage.Service<Painter>();
        Stage.Display = () => painter.Paint(Stage, Stage.Width, Stage.Height, single: false);

        // The picture is drawn in the background: wait until it is there.
        var first = Make($"<panel><picture {Red} size=\"400 400\" touch=\"400 400\"><Entrance/></picture></panel>");
        Assert.True(SpinWait.SpinUntil(() => Film(1)[0] == 255, 60_000));
        first.Destroy();
        Film(20);

        var root = Content.Make("T@1")!;
        var coming = Film(14);
        Assert.Equal(coming.Order(), coming);
        Assert.True(coming.Distinct().Count() > 6 && coming[^1] == 255, string.Join(' ', coming));

        root.Destroy();
        var going = Film(10);
        Assert.Equal(going.OrderDescending(), going);
        Assert.True(going.Distinct().Count() > 4 && going[^1] < 20, string.Join(' ', going));

        int[] Film(int frames) => [.. Enumerable.Range(0, frames).Select(_ =>
        {
            Stage.Frame();
            return (int)(255 * MemoryCanvas.Fill(painter, Stage.Width, Stage.Height).ColorAt(Stage.Width / 2, Stage.Height / 2).R);
        })];
    }

    [Theory]
    [InlineData("<picture art=\"p/white\" size=\"400 400\"/>", 0.3f)]
    [InlineData("<picture art=\"p/frame\" size=\"480 300\"/>", 4.3f)]
    [InlineData("<puppet><part art=\"p/white\" size=\"500 500\"/></puppet>", 1.8f)]
    public void OnASlowMachineAPageComesWithoutAPicture_ButWaitsForTheWholeFigure_AndLongerForItsGround(string late, float seconds)
    {
        var painter = Stage.Service<Painter>();
        Stage.Display = () => painter.Paint(Stage, Stage.Width, Stage.Height, single: false);
        painter.Sheets.Load = _ => new TaskCompletionSource<uint>().Task;
        var page = Make($"<panel>{late}</panel>").Get<Panel>()!;
        page.ArriveWhole();
        Stage.Play(seconds - 0.1f);
        Assert.NotNull(page.ArrivesBy);
        Stage.Play(0.2f);
        Assert.Null(page.ArrivesBy);
    }

    [Theory, InlineData(0), InlineData(1)]
    public void AKeptPictureMakesWayForThePageAndNotForWhatLiesBelow_ThoughFramesAreLate(int before)
    {
        var (painter, isKept) = (Stage.Service<Painter>(), false);
        Stage.Display = () =>
        {
            painter.Paint(Stage, Stage.Width, Stage.Height, single: false, late: true);
            isKept = Stage.KeepsPicture;
        };
        for (var frame = 0; frame < before; frame++) Stage.Frame(0.1f);
        var page = Make("""<panel><picture art="p/white"/></panel>""").Get<Panel>()!;
        page.IsBeingFilled = true;
        page.ArriveWhole();
        Stage.KeepPicture();
        for (var frame = 0; frame < 40; frame++)
        {
            Stage.Frame(0.1f);
            Assert.Equal(page.ArrivesBy != null, isKept);
        }
        Assert.False(isKept);
    }

    [Fact]
    public void FullFramesMakeAPagePieceByPiece_AndItShowsWithTheLast()
    {
        var painter = Stage.Service<Painter>();
        Stage.Display = () => painter.Paint(Stage, Stage.Width, Stage.Height, single: false);
        Stage.FrameRoom = -1;

        // The picture is drawn in the background: wait until it is there.
        var first = Make($"<panel><picture {Red} size=\"400 400\"/></panel>");
        Assert.True(SpinWait.SpinUntil(IsSeen, 60_000));
        first.Destroy();

        var (page, made) = (Content.Make("T@1")!.Get<Panel>()!, "");
        page.ArriveWhole();
        foreach (var piece in "abc") page.MakeSoon(() => made += piece);
        foreach (var (pieces, seen) in new[] { ("a", false), ("ab", false), ("abc", true) }) Assert.Equal((seen, pieces), (IsSeen(), made));

        page.MakeSoon(() => made += "d");           // after the page has been shown, pieces are made at once
        Assert.Equal("abcd", made);

        // Even if every frame is full, the stage reports room now and then, for work that can wait.
        var full = Enumerable.Range(0, 30).Select(_ =>
        {
            Stage.Frame();
            return Now.IsFrameFull;
        }).ToList();
        Assert.Contains(true, full);
        Assert.Contains(false, full);

        bool IsSeen()
        {
            Stage.Frame();
            return MemoryCanvas.Fill(painter, Stage.Width, Stage.Height).ColorAt(Stage.Width / 2, Stage.Height / 2).R == 1;
        }
    }

    [Fact]
    public void APictureThatCoversAllHidesNothingBeforeItIsDrawn()
    {
        var painter = Stage.Service<Painter>();
        Make($"<panel><picture {Red} size=\"400 400\"/></panel>");
        Assert.Equal("FF0000", Seen((0, 0)));
        Make("""<panel depth="1"><picture art="p/halves" size="500 500" covers="true"/></panel>""");
        painter.Paint(Stage, Stage.Width, Stage.Height, single: false, late: true);         // which leaves new pictures to the next frame
        Assert.Equal("FF0000", Hex(MemoryCanvas.Fill(painter, Stage.Width, Stage.Height).ColorAt(Stage.Width / 2, Stage.Height / 2)));
        Assert.Equal($"FF0000 {Night}", Seen((-100, 0), (300, 0)));
    }

    [Fact]
    public void NewWordsAreWholeInALateFrameToo()
    {
        var painter = Stage.Service<Painter>();
        Assert.Contains(true, Enumerable.Range(0, 20).Select(IsWhole));         // a busy machine may spoil some

        bool IsWhole(int round)
        {
            painter.Paint(Stage, Stage.Width, Stage.Height, single: false);
            var (size, place) = (60 + round, 60 * round - 570);
            Make($"""
                <panel depth="{round}">
                  <label font="{size}" text="abcdefg" at="0 200"/><label font="{size}" text="█" at="{place} 0"/>
                </panel>
                """);
            painter.Paint(Stage, Stage.Width, Stage.Height, single: false, late: true);
            return Hex(MemoryCanvas.Fill(painter, Stage.Width, Stage.Height)
                .ColorAt(Stage.Width / 2 + place, Stage.Height / 2)) == "FFFFFF";
        }
    }

    [Fact]
    public void ALongTextShowsOnceAllOfItsLettersAreDrawn()
    {
        const int FirstChinese = 0x4E00;
        var painter = Stage.Service<Painter>();
        var letters = string.Concat(Enumerable.Range(FirstChinese, 4000).Select(code => (char)code));
        Make($"""<panel><label font="24" text="██{letters}" at="-600 0" pivot="Left"/></panel>""");
        var (frames, seen) = (1, Next());
        for (; painter.Sheets.LettersWait; frames++)
        {
            Assert.Equal(Night, seen);
            seen = Next();
        }
        Assert.Equal("FFFFFF", seen);
        Assert.True(frames > 1);

        string Next()
        {
            painter.Paint(Stage, Stage.Width, Stage.Height, single: false);
            return Hex(MemoryCanvas.Fill(painter, Stage.Width, Stage.Height).ColorAt(Stage.Width / 2 - 580, Stage.Height / 2));
        }
    }

    [Fact]
    public void WhatLiesBehindAVeilIsSoft()
    {
        Make("""
            <panel>
              <picture art="p/white" size="400 400" at="-200 0"/>
              <picture art="p/white" color="00000001" size="1280 720" softens="true"/>
              <picture art="p/white" size="40 40" at="100 0"/>
            </panel>
            """);
        var picture = Stage.Picture();
        var across = Enumerable.Range(-4, 8).Select(x => picture.ColorAt(Stage.Width / 2 + x, Stage.Height / 2).R).ToArray();
        Assert.True(across[0] > 0.9f && across[3] is > 0.5f and < 0.9f && across[4] is > 0.1f and < 0.5f && across[^1] < 0.1f);
        Assert.Equal($"FFFFFF {Night}", Seen((81, 0), (78, 0)));
    }
}
