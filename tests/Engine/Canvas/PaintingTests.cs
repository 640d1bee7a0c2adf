/*
 * Drives a CanvasStage through whole frames and checks what its painter gives back: how many quads
 * a paint yields, where their corners lie and which colours reach the atlas. A test builds a small
 * tree of game objects, lets game time pass with Step or RunFor, and then calls Paint, whose batch
 * shows the state of that moment.
 */
using SkiaSharp;

namespace Engine.Tests;

public sealed class PaintingTests
{
    /// <summary>
    /// The cover brings no image of its own, so the single quad belongs to the object below: 1
    /// without a cover, 0 under an opaque one, and 1 again when the group's alpha of .5 lets it
    /// show through.
    /// </summary>
    [Fact]
    public void NothingBelowACoverIsPaintedUntilItFades()
    {
        using var stage = new CanvasStage(new GameObject("Below") { new Image() }.Size(10));
        stage.Game.Step();
        Assert.Equal(1, stage.Paint().Quads);

        var group = new CanvasGroup();
        stage.Game.Add(
            new GameObject("Cover")
            {
                new Canvas { Order = 1, IsCover = true },
                group,
            }
        );
        Assert.Equal(0, stage.Paint().Quads);

        group.Alpha = .5f;
        Assert.Equal(1, stage.Paint().Quads);
    }

    /// <summary>
    /// The press at (150, 50) falls within all three shapes. The plain button spans 100 to 500 and
    /// must change its width when pressed, whereas the bar reaches across the safe area and the
    /// veil across the screen, so these two keep theirs.
    /// </summary>
    [Theory]
    [InlineData("button")]
    [InlineData("veil")]
    [InlineData("talk")]
    public void APressedButtonGivesWayUnlessItReachesFromSideToSide(string kind)
    {
        var button = new GameObject("Button") { new Image(), new Button() };
        var area = new GameObject("Area") { new SafeArea { Insets = (100, 0, 100, 0) } };
        using var stage = new CanvasStage(
            kind switch
            {
                "veil" => button.Fill(),
                "talk" => area[button.TopBar(300)],
                _ => area[button.Size(400).At(At.TopLeft)],
            }
        );
        var width = Width();

        stage.Press(150, 50);
        stage.Game.RunFor(.5f);
        Assert.Equal(kind != "button", Width() == width);

        float Width()
        {
            var corners = stage.Paint().Vertices.ToArray();
            return corners.Max(static corner => corner.X) - corners.Min(static corner => corner.X);
        }
    }

    [Fact]
    public void ASignInTheWorldIsPaintedBelowTheScreenWhateverItsOrder()
    {
        using var stage = new CanvasStage(new GameObject("Words") { new Image() }.Size(10));
        stage.Game.Add(
            new GameObject("Sign")
            {
                new Canvas { Order = 9, IsInWorld = true },
            }
        );
        // What comes first is painted first and lies lowest, so the sign's order of 9 must not
        // count here.
        Assert.True(Canvases.Current.InOrder()[0].IsInWorld);
    }

    [Fact]
    public void WhatCannotBeDrawnIsShownAndReportedOnceAndTheRestOfTheScreenStays()
    {
        var broken = new Sprite
        {
            Name = "torn",
            Size = new(20),
            Paint = canvas =>
            {
                // The canvas is already moved when the exception comes, so the green corner
                // checked below also shows that this move does not spoil the other sprite.
                canvas.Translate(500, 500);
                throw new InvalidDataException("no ink");
            },
        };
        var fine = new Sprite
        {
            Name = "fine",
            Size = new(30),
            Paint = static canvas => canvas.Clear(SKColors.Lime),
        };
        using var stage = new CanvasStage(
            new GameObject("Failing") { new Handless() }.Size(10),
            new GameObject("Broken") { new Image { Sprite = broken } }.Size(20),
            new GameObject("Fine") { new Image { Sprite = fine } }.Size(30)
        );

        stage.Game.Step();
        stage.Paint();
        // Painted twice so that a repeated report would show up. The graphic that throws adds no
        // quad, while the torn sprite still gets one, with red in place of its picture.
        Assert.Equal(2, stage.Paint().Quads);

        Assert.Equal(["no hand", "It cannot be drawn."], stage.Game.TakeErrors().Select(error => error.Message));
        Assert.Equal(255, ColorOf(stage, broken).Red);
        Assert.Equal(255, ColorOf(stage, fine).Green);
    }

    [Fact]
    public void WhatIsSeenAtOnceHasRoomHoweverMuchItIsAndGivesItBack()
    {
        using var stage = new CanvasStage(Poster());
        var over = stage.Game.Add(new GameObject("Over it") { new Canvas() }[Poster(), Poster()]);
        stage.Game.Step();
        // They are baked only after some frames, since they might be a screen that goes and one that comes.
        for (var frame = 0; frame < 20; frame++)
            stage.Paint();

        Assert.Equal(3, stage.Paint().Quads);
        Assert.False(stage.Painter.Atlas.IsFull);
        Assert.True(stage.Painter.Atlas.Size > stage.Painter.UsualSize);

        over.Active = false;
        Assert.Equal(1, stage.Paint().Quads);
        Assert.Equal((stage.Painter.UsualSize, false), (stage.Painter.Atlas.Size, stage.Painter.Atlas.IsFull));

        // A window that has grown needs more room from now on.
        over.Active = true;
        stage.Painter.UsualSize *= 4;
        stage.Paint();
        Assert.False(stage.Painter.Atlas.IsFull);

        static GameObject Poster() =>
            new GameObject("Poster")
            {
                new Image
                {
                    Sprite = new()
                    {
                        Name = "poster",
                        Size = new(700),
                        Paint = static canvas => canvas.Clear(SKColors.Lime),
                    },
                },
            }.Size(700);
    }

    [Fact]
    public void SmallPicturesFindRoomBesideLargeOnes()
    {
        // The first two take 60 + 40 = 100 of the 128 in width. A third beside them would need
        // 140, and the 18 rows left under the tall one are too few for a height of 30, so the
        // atlas reports that it is full.
        using var atlas = new Atlas(128);
        Bake(60, 110);
        Bake(40, 30);
        Assert.False(atlas.IsFull);
        Bake(40, 30);
        Assert.True(atlas.IsFull);

        void Bake(int width, int height) =>
            atlas.Bake(width, height, default, static canvas => canvas.Clear(SKColors.Lime));
    }

    [Fact]
    public void ParticlesBesideAGraphicFlyOnTheCanvasOnly()
    {
        var confetti = new ParticleSystem
        {
            PlaysAtOnce = false,
            Lifetime = 1,
            Speed = 200,
            Size = 8,
        };
        using var stage = new CanvasStage(
            new GameObject("Feast") { confetti, new ParticleGraphic() }
                .Size(10)
                .At(At.Center)
        );

        confetti.Emit(25);
        stage.Game.RunFor(.5f);
        var batch = stage.Paint();
        var world = new EffectBatch();
        confetti.Draw(world);

        Assert.Equal(25, batch.Quads);
        Assert.Equal(0, world.Vertices.Length);
        // At a speed of 200 a particle has flown 100 after half a second, and a corner of its
        // square of 8 lies at most 4 * √2, about 5.7, further out, which stays within 115.
        foreach (var corner in batch.Vertices)
            Assert.InRange(Vector2.Distance(new(corner.X, corner.Y), new(640, 360)), 0, 115);
        // Brings the age to 1.1 seconds, past the lifetime of 1, so nothing is left to draw.
        stage.Game.RunFor(.6f);
        Assert.Equal(0, stage.Paint().Quads);
    }

    /// <summary>The colour of the sprite's upper left corner in the atlas.</summary>
    private static SKColor ColorOf(CanvasStage stage, Sprite sprite)
    {
        var atlas = stage.Painter.Atlas;
        var uv = stage.Painter.Bake(sprite, 1).Uv;
        // The change begins one pixel up and left of the place the coordinates name, so pixel (2,
        // 2) of its picture is pixel (1, 1) of the sprite. Single throws unless exactly one change
        // starts there.
        var corner = ((int)(uv.Left * atlas.Size) - 1, (int)(uv.Top * atlas.Size) - 1);
        return atlas.Changes.Single(change => (change.X, change.Y) == corner).Picture.GetPixel(2, 2);
    }

    private sealed class Handless : Graphic
    {
        protected internal override void Draw(CanvasPainter painter, in CanvasPose pose) =>
            throw new InvalidOperationException("no hand");
    }
}
