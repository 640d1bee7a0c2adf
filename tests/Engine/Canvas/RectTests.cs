/*
 * Checks where layout puts a rect by building nodes with the placing helpers and reading
 * CanvasStage.Where, which gives left, top, right and bottom on a screen of 1280 by 720. Those
 * numbers grow downwards, whereas positions and offsets of a rect grow upwards, so a y of -20
 * there means 20 further down here.
 */
namespace Engine.Tests;

public class RectTests
{
    /// <summary>
    /// The index is what the theory passes as its first argument, since an attribute cannot hold a
    /// delegate; the rows there follow this order.
    /// </summary>
    private static readonly Func<GameObject, GameObject>[] Placings =
    [
        node => node.Size(100, 50).At(At.TopLeft, 10, 20),
        node => node.Size(100, 50).At(At.BottomRight, 10, 20),
        node => node.Size(100, 50).At(At.Center, 10, 20),
        node => node.Fill((10, 20, 30, 40)),
        node => node.TopBar(50, (10, 20, 30, 0)),
        node => node.BottomBar(50, (10, 0, 30, 20)),
        node => node.LeftBar(100, (10, 20, 0, 40)),
        node => node.RightBar(100, (0, 20, 10, 40)),
        node => node.Size(100, 50).At(At.TopLeft, 10, 20).Center(),
    ];

    /// <summary>
    /// From the right or bottom the distances count inwards: row 1 ends at 1280 - 10 = 1270 and 720
    /// - 20 = 700. From the centre they count right and up: row 2 has its middle at (650, 340).
    /// </summary>
    [Theory]
    [InlineData(0, 10, 20, 110, 70)]
    [InlineData(1, 1170, 650, 1270, 700)]
    [InlineData(2, 600, 315, 700, 365)]
    [InlineData(3, 10, 20, 1250, 680)]
    [InlineData(4, 10, 20, 1250, 70)]
    [InlineData(5, 10, 650, 1250, 700)]
    [InlineData(6, 10, 20, 110, 680)]
    [InlineData(7, 1170, 20, 1270, 680)]
    [InlineData(8, 10, 20, 110, 70)]
    public void StandsWhereItsPlacingSays(int placing, int left, int top, int right, int bottom)
    {
        var node = Placings[placing](new GameObject("Node"));
        using var stage = new CanvasStage(node);

        Assert.Equal((left, top, right, bottom), CanvasStage.Where(node));
    }

    [Fact]
    public void AScreenMayNeedLessRoomInAHighWindow()
    {
        using var game = new TestGame();
        var canvas = new Canvas { Reference = new(1200, 600), UprightReference = new(600, 900) };
        game.Add(new GameObject("Canvas") { canvas });

        // The scale is the smaller ratio of window to reference. A square window still takes the
        // wide reference, min(.5, 1) = .5, while 600 by 900 takes the upright one and gets 1; 900
        // by 300 gives min(.75, .5).
        Assert.Equal((.5f, 1, .5f), (ScaleIn(600, 600), ScaleIn(600, 900), ScaleIn(900, 300)));

        float ScaleIn(float width, float height)
        {
            Display.Current.Pixels = new(width, height);
            game.Step();
            Canvases.Current.Settle();
            return canvas.Scale;
        }
    }

    [Fact]
    public void WhatMustNotLieFarOutIsSoFromTheStartInAVeryWideWindow()
    {
        using var game = new TestGame();
        Display.Current.Pixels = new(1500, 360);
        var room = new GameObject("Room") { new SafeArea { WidestShape = 2 } };

        game.Add(new GameObject("Canvas") { new Canvas(), room });

        // The height decides the scale, 360 / 720 = .5, so the canvas is 3000 by 720 units and a
        // shape of 2 allows 2 * 720 = 1440. No step runs before the read.
        Assert.Equal(new Vector2(1440, 720), room.Rect.Size);
    }

    [Fact]
    public void StandsMirroredInLanguagesFromTheRight()
    {
        var child = new GameObject("Child").Size(10, 20).At(At.Left, 5);
        var plate = new GameObject("Plate").Size(100, 50).At(At.TopLeft, 10, 20)[child];
        var held = new GameObject("Held").Size(30).At(At.BottomLeft);
        var hand = new GameObject("Hand").Size(200).At(At.BottomLeft).KeepSides()[held];
        using var stage = new CanvasStage(plate, hand);
        plate.Transform.LocalPosition += new Vector3(40, 0, 0);

        Canvases.Current.IsFromRight = true;

        // Unmirrored, the plate spans 50 to 150 after the move, hence 1280 - 150 = 1130 to 1280 -
        // 50 = 1230. The child's 5 now counts from the plate's right edge. The hand moves to 1080
        // as a whole, but KeepSides leaves what it holds at its left.
        Assert.Equal((1130, 20, 1230, 70), CanvasStage.Where(plate));
        Assert.Equal((1215, 35, 1225, 55), CanvasStage.Where(child));
        Assert.Equal((1080, 690, 1110, 720), CanvasStage.Where(held));

        // Positions are kept unmirrored: adding 20 moves the plate left by 20 now, and shows as a
        // move to the right, from 50 to 70, once the direction is switched back.
        plate.Rect.Position += new Vector2(20, 0);
        Assert.Equal((1110, 20, 1210, 70), CanvasStage.Where(plate));
        Assert.Equal(new Vector2(1210, 20), plate.Rect.ToScreen(default));
        Assert.Equal(new Vector2(3, -4), plate.Rect.FromScreen(plate.Rect.ToScreen(new Vector2(3, -4))));
        Assert.Equal((1110, 20, 1210, 70), CanvasStage.Where(plate));

        Canvases.Current.IsFromRight = false;
        Assert.Equal((70, 20, 170, 70), CanvasStage.Where(plate));
    }

    [Fact]
    public void FollowsItsTransformAndItsPositionAlike()
    {
        var child = new GameObject("Child").Size(10).At(At.TopLeft);
        var node = new GameObject("Node").Size(100).At(At.TopLeft)[child];
        using var stage = new CanvasStage(node);
        Assert.Equal((0, 0, 100, 100), CanvasStage.Where(node));

        node.Transform.LocalPosition += new Vector3(30, -20, 0);
        node.Rect.Position += new Vector2(5, 0);
        Assert.Equal(new Vector2(35, -20), node.Rect.Position);
        Assert.Equal((35, 20, 45, 30), CanvasStage.Where(child));

        // A move survives the next layout.
        node.Rect.SizeDelta = new Vector2(200);
        Assert.Equal((35, 20, 235, 220), CanvasStage.Where(node));
    }

    [Fact]
    public void OffsetsMoveOneCornerEach()
    {
        var node = new GameObject("Node").Fill((10, 20, 30, 40));
        using var stage = new CanvasStage(node);
        // OffsetMin holds left and bottom, OffsetMax right and top with their signs turned, so
        // (10, 20, 30, 40) reads as (10, 40) and (-30, -20).
        Assert.Equal(new Vector2(10, 40), node.Rect.OffsetMin);
        Assert.Equal(new Vector2(-30, -20), node.Rect.OffsetMax);

        node.Rect.OffsetMin = new Vector2(100, 40);
        node.Rect.OffsetMax = new Vector2(-30, -200);
        Assert.Equal((100, 200, 1250, 680), CanvasStage.Where(node));
    }

    [Fact]
    public void ACloneStandsLikeItsOriginal()
    {
        var node = new GameObject("Node").Size(100, 50).At(At.TopLeft, 10, 20)[
            new GameObject("Inner").Fill(5).With<Image>()
        ];
        using var stage = new CanvasStage(node);

        var copy = node.Clone(stage.Root);

        Assert.Equal((10, 20, 110, 70), CanvasStage.Where(copy));
        Assert.Equal((15, 25, 105, 65), CanvasStage.Where(copy.Find("Inner")!));
    }

    [Theory]
    [InlineData(1280, 720, 1, 1280, 720)]
    [InlineData(2560, 1440, 2, 1280, 720)]
    [InlineData(1920, 720, 1, 1920, 720)]
    [InlineData(640, 720, 0.5f, 1280, 1440)]
    public void ExtraRoomOfTheWindowGoesToTheAnchors(int width, int height, float scale, int unitsX, int unitsY)
    {
        using var stage = new CanvasStage();
        Display.Current.Pixels = new Vector2(width, height);

        Assert.Equal(new Vector2(unitsX, unitsY), stage.Root.Rect.Size);
        Assert.Equal(scale, stage.Root.Need<Canvas>().Scale);
    }

    [Fact]
    public void WhatHangsOverAPlaceIsSeenOnlyWhereThePlaceIsDrawn()
    {
        using var game = new TestGame();
        game.Add(new GameObject("Eye") { new Camera { Far = 100 } });
        var sign = new GameObject("Sign").Size(10, 10);
        game.Add(new GameObject("Signs") { new Canvas() }).Add(sign);
        var anchor = new WorldAnchor();
        sign.Add(anchor);
        // The three points lie ahead within the far plane of 100, beyond it, and behind the
        // camera. A point straight ahead lands in the middle of the canvas, so a length under 1
        // means in place, and an unseen sign must lie further off.
        foreach (var (distance, isSeen) in ((float, bool)[])[(50, true), (150, false), (-50, false)])
        {
            anchor.Point = new(0, 0, distance);
            game.RunFor(.1f);

            Assert.Equal(isSeen, anchor.IsInSight);
            Assert.Equal(isSeen, sign.Transform.LocalPosition.Length() < 1);
        }
    }

    [Fact]
    public void ASignThatWasMadeWhereTheCameraStoodStillFindsItsPlace()
    {
        using var game = new TestGame();
        var eye = new GameObject("Eye") { new Camera() };
        game.Add(eye);
        var sign = new GameObject("Sign").Size(10, 10);
        var signs = game.Add(new GameObject("Signs") { new Canvas() });
        // The point is straight above the camera, at depth 0, and so has no place on the screen
        // during the first layout. After the move it lies 50 straight ahead, and the sign must
        // reach the middle and stay there through another layout.
        sign.Add(new WorldAnchor { EdgeMargin = new(20, 20), Point = new(0, 2, 0) });
        signs.Add(sign);
        signs.Rect.RequestLayout();
        Canvases.Current.Settle();

        eye.Transform.Position = new(0, 2, -50);
        game.RunFor(.1f);
        signs.Rect.RequestLayout();

        Assert.Equal(Display.Current.Pixels / 2, sign.Rect.Middle);
    }
}
