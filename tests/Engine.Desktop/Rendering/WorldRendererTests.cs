/*
 * Renders small scenes into pictures and judges them by the colour of a few points. A test hands
 * its objects to Take, which sets up a plain look and a camera through Arrange, applies the test's
 * own changes, adds the objects and returns the picture of time 0. At turns world units in the
 * plane z = 0 into a pixel, and IsRed and IsGreen judge its colour. Tests that need several
 * moments or their own steps call the booth directly. Arrange sets Looks.Base anew, so a test's
 * own look has to be set after it.
 */
namespace Engine.Desktop.Tests;

/// <summary>
/// Looks at real pictures. The camera is ten units in front of the middle and sees about ten units in height.
/// </summary>
[Collection("Window")]
public sealed class WorldRendererTests : IDisposable
{
    /// <summary>
    /// In both colours one channel is full and the others are 0x20 = 32, well clear of the limits
    /// in IsRed and IsGreen.
    /// </summary>
    private const uint Red = 0xff2020;
    private const uint Green = 0x20ff20;
    /// <summary>
    /// Height / 10 = 24 pixels make a unit, so the picture reaches from about -6.7 to 6.7 sideways
    /// and from -5 to 5 upwards.
    /// </summary>
    private const int Width = 320;
    private const int Height = 240;

    /// <summary>
    /// Fog and vignette would shift the colours that the tests compare with fixed limits, so both
    /// are off.
    /// </summary>
    private static readonly SceneLook Plain = new()
    {
        HasFog = false,
        Vignette = 0,
        Fog = Vector3.Zero,
    };

    /// <summary>
    /// xUnit creates the class anew for each test case, so a case has a booth of its own, which
    /// Dispose releases afterwards.
    /// </summary>
    private readonly PictureBooth _booth = new(Width, Height);

    public void Dispose() => _booth.Dispose();

    /// <summary>
    /// A picture flipped sideways would put red at (-3, 2), which the negative checks rule out. The
    /// arm reaches from x = -3 to 0 in its model but has to appear at x = 1.5: the -x side of a
    /// model shows on the right.
    /// </summary>
    [Fact]
    public void RightIsRightForPlacesAndForTheHandsOfModels()
    {
        var picture = Take(
            new GameObject("Right and up", new(3, 2, 0)) { new MeshRenderer { Model = Shapes.Box(Red) } },
            // The arm is seen from behind, so its right hand is on the right of the picture.
            new GameObject("Arm", new(0, -2, 0)) { new MeshRenderer { Model = Shapes.RightArm(Green) } }
        );

        Assert.True(IsRed(At(picture, 3, 2)));
        Assert.False(IsRed(At(picture, -3, 2)));
        Assert.True(IsGreen(At(picture, 1.5f, -2)));
        Assert.False(IsGreen(At(picture, -1.5f, -2)));
    }

    /// <summary>
    /// Unlike the points of Shapes, those given to Mesh.FromWorld have to appear at their own x.
    /// Point (2.8, 0) is inside the triangle, whose slanted edge is at y = 3 - .8 * 4 / 3 = 1.9
    /// there.
    /// </summary>
    [Fact]
    public void AMeshFromTheWorldShowsWhereItsPointsAre()
    {
        // There is a triangle right of the middle with its front to the camera, and another one with its back.
        Vector3[] places = [new(2, -1, 0), new(2, 3, 0), new(5, -1, 0)];
        // The z byte of the normal, 0x81, is -127 and points to the camera. The colour has red in
        // its lowest byte, as Shapes.Build packs it.
        Vertex[] vertices =
        [
            .. places.Select(place => new Vertex
            {
                Position = place,
                Normal = 0x810000,
                Color = 0xff2020ff,
            }),
        ];
        // Both meshes share their points and normals, so the order of the indices alone decides
        // which side is the front.
        var front = new Model("Front", _ => Mesh.FromWorld("Front", vertices, [0, 1, 2]));
        var back = new Model("Back", _ => Mesh.FromWorld("Back", vertices, [0, 2, 1]));

        Assert.True(IsRed(At(Take(new GameObject("Front") { new MeshRenderer { Model = front } }), 2.8f, 0)));
        Assert.False(IsRed(At(Take(new GameObject("Back") { new MeshRenderer { Model = back } }), 2.8f, 0)));
    }

    /// <summary>
    /// The figure spans x = 6.2 to 8.2 and the picture ends at about 6.7, so its edge is in view
    /// although its centre is not. With a half-size of .1 it is looked for between 7.1 and 7.3,
    /// outside the picture, and left out; with 3 the search reaches in to 4.2. Null keeps the
    /// renderer's own HalfSize.
    /// </summary>
    [Theory]
    [InlineData(null, true)]
    [InlineData(3f, true)]
    [InlineData(.1f, false)]
    public void AFigureIsLookedForAsFarAsItMayReach(float? halfSize, bool isSeen)
    {
        var figure = new SkinnedRenderer { Model = Shapes.Box(Red) };
        if (halfSize is { } size)
            figure.HalfSize = new(size);

        var picture = Take(new GameObject("At the edge", new(7.2f, 0, 0)) { figure });

        Assert.Equal(isSeen, IsRed(At(picture, 6.4f, 0)));
    }

    /// <summary>
    /// High is the yardstick for the others. The distance is taken over three channels of up to
    /// 255, so 40 leaves room for small differences but not for a missing box. The third place is
    /// empty, and the two boxes go through different renderers.
    /// </summary>
    [Theory]
    [InlineData(Quality.Low)]
    [InlineData(Quality.Medium)]
    [InlineData(Quality.Ultra)]
    public void EveryQualityShowsTheSamePicture(Quality quality)
    {
        var high = TakeWith(Quality.High);
        var other = TakeWith(quality);

        foreach (var place in (Vector2[])[new(3, 2), new(-3, 0), new(0, -3)])
            Assert.True(Vector3.Distance(At(high, place.X, place.Y), At(other, place.X, place.Y)) < 40, $"{place}");

        BoothPicture TakeWith(Quality wanted) =>
            Take(
                game => Display.Current.Quality = wanted,
                new GameObject("Box", new(3, 2, 0)) { new MeshRenderer { Model = Shapes.Box(Red) } },
                new GameObject("Box", new(-3, 0, 0)) { new SkinnedRenderer { Model = Shapes.Box(Green) } }
            );
    }

    /// <summary>
    /// Blue is the least channel of the gold, 0x70 = 112, so light that washes the colour out to
    /// white shows there first. It may be up to 40 lower than at Low, but not higher. The lamp at z
    /// = -3 is in front of the box's face at z = -1.
    /// </summary>
    [Fact]
    public void LampsLeaveBrightThingsTheirColorInEveryQuality()
    {
        var low = LeastUnderALamp(Quality.Low);

        Assert.InRange(LeastUnderALamp(Quality.Medium), low - 40, low);
        Assert.InRange(LeastUnderALamp(Quality.High), low - 40, low);

        float LeastUnderALamp(Quality quality) =>
            At(
                Take(
                    game => Display.Current.Quality = quality,
                    new GameObject("Gold") { new MeshRenderer { Model = Shapes.Box(0xffd070) } },
                    new GameObject("Lamp", new(0, 0, -3))
                    {
                        new PointLight { Intensity = 3, Range = 9 },
                        new Halo { Color = Color.Hex(0xFFD98A), Brightness = .5f },
                    }
                ),
                .5f,
                .5f
            ).Z;
    }

    /// <summary>
    /// The white boxes begin at 1.3 on either side and leave a gap of .3 to the dark one, whose red
    /// is 0x10 = 16. Light that spreads from them may lift the red in the middle by at most 35 over
    /// Low.
    /// </summary>
    [Fact]
    public void DarkThingsStayDarkBesideBrightOnes()
    {
        Assert.InRange(RedBetweenLamps(Quality.High), 0, RedBetweenLamps(Quality.Low) + 35);

        float RedBetweenLamps(Quality quality) =>
            At(
                Take(
                    game => Display.Current.Quality = quality,
                    new GameObject("Night") { new MeshRenderer { Model = Shapes.Box(0x100840) } },
                    new GameObject("Lamp", new(-2.3f, 0, 0)) { new MeshRenderer { Model = Shapes.Box(0xffffff) } },
                    new GameObject("Lamp", new(2.3f, 0, 0)) { new MeshRenderer { Model = Shapes.Box(0xffffff) } }
                ),
                0,
                0
            ).X;
    }

    /// <summary>
    /// Box gives these renderers the same red model, so any difference comes from the Surface or
    /// the Visibility.
    /// </summary>
    [Fact]
    public void SurfacesHideFadeAndDissolve()
    {
        var picture = Take(
            Box(-3, 2, new MeshRenderer { Surface = new Surface { Color = Color.White.WithAlpha(.3f) } }),
            Box(0, 2, new MeshRenderer { Surface = new Surface { Dissolve = 1 } }),
            Box(3, 2, new MeshRenderer { Visibility = 0 }),
            Box(-3, -2, new MeshRenderer { Surface = new Surface { Color = Color.Hex(0x00ff00) } }),
            Box(
                3,
                -2,
                new MeshRenderer
                {
                    Surface = new Surface { Outline = Color.Hex(0x0000ff), OutlineWidth = .5f },
                }
            )
        );

        // The range tells a faded box from a hidden one as well as from a solid one.
        Assert.InRange(At(picture, -3, 2).X, 30, 150);
        Assert.True(At(picture, 0, 2).X < 10, "dissolved");
        Assert.True(At(picture, 3, 2).X < 10, "invisible");
        // 0xff2020 times 0x00ff00 leaves no red.
        Assert.True(At(picture, -3, -2).X < 60, "the colour multiplies red away");
        Assert.True(IsRed(At(picture, 3, -2)));
        // The box ends at x = 4 and its outline .5 farther out, so 4.4 is within the outline.
        Assert.True(At(picture, 4.4f, -2).Z > 150, "outline");
    }

    /// <summary>
    /// A face of the box has four vertices of its own, with the normal of that face. Pushed out
    /// along these alone, the faces would part at the corners. Points such as (1.2, 1.2), .2 beyond
    /// two edges at once, are where such a gap would show; (1.2, 0) checks a plain side.
    /// </summary>
    [Fact]
    public void TheOutlineOfAFigureIsClosedAtHardEdges()
    {
        var outline = new Surface { Outline = Color.Hex(0x0000ff), OutlineWidth = .5f };
        var picture = Take(
            new GameObject("Figure")
            {
                new SkinnedRenderer { Model = Shapes.Box(Red), Surface = outline },
            }
        );

        foreach (var place in (Vector2[])[new(1.2f, 0), new(1.2f, 1.2f), new(-1.2f, 1.2f), new(-1.2f, -1.2f)])
            Assert.True(At(picture, place.X, place.Y).Z > 150, $"{place}");
    }

    /// <summary>Before, such things were drawn with holes, which lay over the player as black dots.</summary>
    [Theory]
    [InlineData(Quality.Medium, 1)]
    [InlineData(Quality.Medium, .7f)]
    [InlineData(Quality.High, 1)]
    [InlineData(Quality.High, .5f)]
    [InlineData(Quality.Ultra, 1)]
    public void WhatIsThinnedOutIsAVeil(Quality quality, float scale)
    {
        // The boxes stand at x = -4.5, -1.5, 1.5 and 4.5, with a gap of one unit between
        // neighbours.
        float[] degrees = [.25f, .4f, .6f, .8f];
        var picture = Take(
            game => (Display.Current.Quality, Display.Current.RenderScale) = (quality, scale),
            [.. degrees.Select((degree, i) => Box(3 * i - 4.5f, 0, new MeshRenderer { Visibility = degree }))]
        );

        for (var i = 0; i < degrees.Length; i++)
        {
            // The same sum as in At, but as the start of a block of pixels: for i = 0 it is 160 -
            // 4.5 * 24 = 52.
            var middle = Width / 2 + (3 * i - 4.5f) * Height / 10;
            // Takes a block of 4 by 4 pixels, with at % 4 as the column and at / 4 as the row. A
            // pattern of drawn and left-out pixels would spread the reds widely; an even veil
            // stays within 16.
            var reds = Enumerable.Range(0, 16).Select(at => picture.At((int)middle + at % 4, Height / 2 + at / 4).X);
            var (least, most) = (reds.Min(), reds.Max());
            Assert.True(least > 30 && most - least < 16, $"{degrees[i]} is seen: {least} to {most}");
        }
    }

    /// <summary>
    /// The hidden boxes have their front at z = -1. The wall ends at z = -3, and this gap of 2
    /// brings out the blue silhouette. The luggage ends at -1.8, and its gap of .8 does not. The
    /// giant is as near as the luggage, but with IsSeenThrough the silhouette shows even so.
    /// </summary>
    [Fact]
    public void ASilhouetteIsSeenThroughWhateverCoversIt()
    {
        var hidden = new Surface { Silhouette = Color.Hex(0x0000ff) };
        var wall = Box(-2, 0, new MeshRenderer());
        // Box places things at z = 0, so whatever covers another is moved towards the camera
        // afterwards.
        wall.Transform.Position += new Vector3(0, 0, -4);
        var luggage = Box(2, -3, new MeshRenderer());
        luggage.Transform.Position += new Vector3(0, 0, -2.8f);
        var giant = Box(2, 3, new MeshRenderer { IsSeenThrough = true });
        giant.Transform.Position += new Vector3(0, 0, -2.8f);

        var picture = Take(
            Box(-2, 0, new MeshRenderer { Surface = hidden }),
            wall,
            Box(2, 0, new MeshRenderer { Surface = hidden }),
            Box(2, -3, new MeshRenderer { Surface = hidden }),
            luggage,
            Box(2, 3, new MeshRenderer { Surface = hidden }),
            giant
        );

        Assert.True(At(picture, -2, 0).Z > 150, "behind the wall");
        Assert.True(IsRed(At(picture, 2, 0)), "in the open");
        Assert.True(IsRed(At(picture, 2, -3)), "behind what it carries");
        Assert.True(At(picture, 2, 3).Z > 150, "right behind a giant");
    }

    /// <summary>
    /// The angles in Reach count from the sector's front, negative ones to the left, and come with
    /// a distance: 2 from -90 to -45 degrees, 4 from 0 to 90.
    /// </summary>
    [Fact]
    public void ASectorCoversItsAngleAsFarAsItReaches()
    {
        // The sector stands upright in front of the camera, with its front up.
        var slice = new Sector
        {
            Radius = 4,
            Angle = 180,
            Color = Color.Hex(0xff0000),
            FilledColor = Color.Hex(0x00ff00),
            Filled = .25f,
            RimWidth = 0,
            Reach = { (-90, 2), (-45, 2), (0, 4), (90, 4) },
        };
        var picture = Take(
            _ => Display.Current.Quality = Quality.Medium, // others spread light beyond its edge
            new GameObject("Sector", turn: new(-90, 0, 0)) { slice }
        );

        // This point is .6 from the centre and the next one 3.4, with a Radius of 4 and Filled at
        // .25.
        Assert.True(IsGreen(At(picture, .1f, .6f)), "filled");
        Assert.True(IsRed(At(picture, 1.5f, 3)), "not filled yet");
        // About 57 degrees to the left and 1.7 from the centre, where the reach is 2. The next
        // point has nearly the same angle but is 2.8 away.
        Assert.True(IsRed(At(picture, -1.4f, .9f)), "before the wall");
        Assert.True(At(picture, -2.4f, 1.5f).X < 20, "behind the wall");
        // The angle of 180 is split evenly to both sides of the front, so nothing may be drawn
        // below the centre.
        Assert.True(At(picture, 0, -1).X < 20, "behind the object");
    }

    /// <summary>
    /// x = 1.15 is about 3 pixels beside the box. Without blur hardly any red may be there; with
    /// blur a part of the box's red has to arrive, but not its full strength.
    /// </summary>
    [Theory]
    [InlineData(Quality.Low)]
    [InlineData(Quality.Medium)]
    public void AWorldOutOfFocusHasSoftEdges(Quality quality)
    {
        var sharp = TakeWith(0);
        var soft = TakeWith(1);

        Assert.True(At(sharp, 1.15f, 0).X < 20, "nothing beside the box");
        Assert.InRange(At(soft, 1.15f, 0).X, 40, 200);

        BoothPicture TakeWith(float blur) =>
            Take(
                game =>
                {
                    Display.Current.Quality = quality;
                    // Changes one value of the look that Arrange has just set and keeps the rest.
                    Looks.Base = Looks.Base with { Blur = blur };
                },
                Box(0, 0, new MeshRenderer())
            );
    }

    /// <summary>
    /// The main camera sees the red box in front of the green one. The second camera has a higher
    /// Order and sees layer 28 alone, so its green box has to cover the nearer red one. The third
    /// sees no layer and must leave the picture as it is.
    /// </summary>
    [Fact]
    public void CamerasChooseLayersAndDrawOverEachOther()
    {
        var picture = Take(
            new GameObject("Near", new(0, 0, -3), layer: 5) { new MeshRenderer { Model = Shapes.Box(Red) } },
            new GameObject("Far", new(0, 0, 3), layer: 28) { new MeshRenderer { Model = Shapes.Box(Green) } },
            new GameObject("Second camera", new(0, 0, -20))
            {
                new Camera
                {
                    // From 20 units away, 28 degrees show 2 * 20 * tan(14°) = 10 units in height,
                    // as in the main camera, so At fits both.
                    Order = 1,
                    Fov = 28,
                    Layers = 1 << 28,
                },
            },
            new GameObject("Far away", new(3, 0, 0), layer: 7) { new MeshRenderer { Model = Shapes.Box(Red) } },
            new GameObject("Third camera", new(0, 0, -20))
            {
                new Camera { Order = 2, Layers = 0 },
            }
        );

        Assert.True(IsGreen(At(picture, 0, 0)), "the later camera draws over the nearer object");
        // The box on layer 7 is not in the second camera's layers, so its red has to outlast the
        // two later cameras.
        Assert.True(IsRed(At(picture, 3, 0)));
    }

    /// <summary>
    /// Uses the second picture, at .1 s, so that frames run after the first one and errors raised
    /// meanwhile are counted too.
    /// </summary>
    [Fact]
    public void AModelThatFailsIsShownAndReportedOnce()
    {
        var errors = 0;
        var picture = _booth.Take(
            game =>
            {
                Arrange(game);
                var broken = new Model("broken", _ => throw new InvalidOperationException("no shape"));
                // Two renderers share one model, so a report for each renderer would make 2
                // errors.
                for (var i = 0; i < 2; i++)
                    game.Scenes.Active.Add(
                        new GameObject("Broken", new(0, -1, 0)) { new MeshRenderer { Model = broken } }
                    );
                game.Scenes.Active.Add(
                    new GameObject("Watch") { new ErrorCounter { Count = count => errors += count } }
                );
            },
            0,
            .1f
        )[1];

        Assert.Equal(1, errors);
        // The point is 1.5 above the objects' place. Some blue with little green there shows that
        // something is drawn although the model has no mesh.
        var middle = At(picture, .2f, .5f);
        Assert.True(middle.Y < 40 && middle.Z > 10, $"{middle}");
    }

    /// <summary>
    /// A store that doesn't wait has to offer the mesh of the old detail until the new one is
    /// ready. The event holds back the building of High, so the test decides when that happens.
    /// </summary>
    [Fact]
    public void AModelIsSeenWhileItIsBuiltInAnotherDetail()
    {
        using var builder = new ManualResetEventSlim();
        var meshes = new Dictionary<Detail, Mesh>
        {
            [Detail.Low] = Shapes.Box(Red).Get(Detail.Low),
            [Detail.High] = Shapes.Box(Green).Get(Detail.High),
        };
        var box = new MeshRenderer
        {
            Model = new Model(
                "Box",
                detail =>
                {
                    if (detail == Detail.High)
                        builder.Wait();
                    return meshes[detail];
                }
            ),
        };
        // Builds Low beforehand, so that the store has a mesh to fall back on.
        box.Model.Get(Detail.Low);
        var seen = new List<Mesh?>();

        _booth.Take(_ =>
        {
            using var store = new MeshStore(waits: false);
            store.Use(Detail.Low);
            seen.Add(store.Find(box)?.Mesh);
            store.Use(Detail.High);
            // The event is set after this call, so a Find that waited for High would hang here.
            seen.Add(store.Find(box)?.Mesh);
            builder.Set();
            // Returns once High is built, so that the last Find can't come too early.
            box.Model.Get(Detail.High);
            seen.Add(store.Find(box)?.Mesh);
        });

        Assert.Equal([meshes[Detail.Low], meshes[Detail.Low], meshes[Detail.High]], seen);
    }

    /// <summary>
    /// At x = 50 the box is far outside the main camera's view. A raised Version and a handle other
    /// than 0 count as proof that the texture was drawn; its pixels are not looked at.
    /// </summary>
    [Fact]
    public void ATextureShowsWhatItsCameraSees()
    {
        var texture = new RenderTexture("Portrait", 64, 64);
        Take(
            game => { },
            new GameObject("Box", new(50, 0, 0)) { new MeshRenderer { Model = Shapes.Box(Red) } },
            new GameObject("Portrait camera", new(50, 0, -10))
            {
                new Camera { Target = texture, Look = Plain },
            }
        );

        Assert.True(texture.Version > 0);
        Assert.NotEqual(0u, texture.Handle);
    }

    /// <summary>
    /// Way moves a point of the box to the place that it shows: x = -.6 becomes 49.4, within the
    /// green box from 48 to 50, and .6 becomes 50.6, beside it. Green on the left half alone also
    /// rules out a mirrored view.
    /// </summary>
    [Theory]
    [InlineData(Quality.Low)]
    [InlineData(Quality.High)]
    public void ASurfaceCanShowAnotherPlace(Quality quality)
    {
        var away = new Vector3(50, 0, 0);
        var eye = new Camera { Target = new("Outlook", 64, 64), Look = Plain };
        var picture = Take(
            game => Display.Current.Quality = quality,
            new GameObject("Left", away - Vector3.UnitX) { new MeshRenderer { Model = Shapes.Box(Green) } },
            new GameObject("Eye", away - Vector3.UnitZ * 10) { eye },
            Box(
                0,
                0,
                new MeshRenderer { Surface = new() { Outlook = new(eye) { Way = Matrix4x4.CreateTranslation(away) } } }
            )
        );

        Assert.True(IsGreen(At(picture, -.6f, 0)));
        Assert.False(IsGreen(At(picture, .6f, 0)));
    }

    /// <summary>
    /// The box moves at .2 s and the camera at .6 s, with pictures before, between and after. While
    /// IsWorldStill is set, the move of the box alone must not show.
    /// </summary>
    [Theory]
    [InlineData(Quality.Low)]
    [InlineData(Quality.High)]
    public void AWorldThatStandsStillIsDrawnAnewWhenTheCameraMoves(Quality quality)
    {
        var pictures = _booth.Take(
            game =>
            {
                Arrange(game);
                Display.Current.Quality = quality;
                Display.Current.IsWorldStill = true;
                var renderer = new MeshRenderer();
                var box = Box(0, 0, renderer);
                game.Scenes.Active.Add(box);
                renderer.Later(.2f, () => box.Transform.Position = new(3, 0, 0));
                // A step of .01 is about a quarter of a pixel, so even the smallest move of the
                // camera has to count.
                renderer.Later(.6f, () => Camera.Main!.Transform.Position += new Vector3(.01f, 0, 0));
            },
            .1f,
            .4f,
            .8f
        );

        // At .4 s the box is at x = 3 already, but the earlier drawing still shows it in the
        // middle.
        Assert.Equal([true, true, false], pictures.Select(picture => IsRed(At(picture, 0, 0))));
        Assert.True(IsRed(At(pictures[2], 3, 0)));
    }

    /// <summary>
    /// A shadow distance of 1 leaves the point on the wall lit, and 20 brings the shadow there.
    /// </summary>
    [Fact]
    public void ShadowsReachAsFarAsTheyAreTold()
    {
        var (near, far) = (UnderABox(1), UnderABox(20));

        Assert.True(near.X > far.X + 15, $"{near} and {far}");
        // A camera's own ShadowDistance goes before that of the display, so 1 on the camera gives
        // the same colour as 1 on the display.
        Assert.Equal(near, UnderABox(20, ofCamera: 1));

        // Its shadow falls on the wall beside it.
        Vector3 UnderABox(float distance, float? ofCamera = null)
        {
            var wall = new GameObject("Wall", new(0, 0, 3)) { new MeshRenderer { Model = Shapes.Box(0x808080) } };
            // The wall's front is at z = 2, and at this scale it fills the picture.
            wall.Transform.LocalScale = new(12, 12, 1);
            var picture = Take(
                game =>
                {
                    // The sun is to the right and on the camera's side, at 45 degrees. The box
                    // from x = 3 to 5 therefore throws its shadow to the left, across x = 1.8 on
                    // the wall.
                    Looks.Base = Plain with { SunDirection = new(.7f, 0, -.7f), SunColor = Vector3.One, Sky = default };
                    Display.Current.ShadowDistance = distance;
                    Camera.Main!.ShadowDistance = ofCamera;
                },
                wall,
                new GameObject("Box", new(4, 0, 0)) { new MeshRenderer { Model = Shapes.Box(Red) } }
            );
            return At(picture, 1.8f, 0);
        }
    }

    /// <summary>
    /// The camera looks down from 30 units. Fog that ends at 100 begins at 99 and leaves the figure
    /// clear; fog that ends at 2 swallows it, and its shadow has to go too.
    /// </summary>
    [Theory]
    [InlineData(100, true)]
    [InlineData(2, false)]
    public void AFigureThatIsLostInFogCastsNoShadow(float endOfFog, bool isDarker)
    {
        var picture = Take(
            game =>
            {
                Display.Current.Quality = Quality.Low;
                Looks.Base = Plain with { HasFog = true, Fog = new(.5f), FogStart = endOfFog - 1, FogEnd = endOfFog };
                var camera = Camera.Main!.Transform;
                (camera.Position, camera.LocalAngles) = (new(0, 30, 0), new(90, 0, 0));
            },
            new GameObject("Figure", new(4, 0, 0)) { new SkinnedRenderer { Model = Shapes.Box(Red) } }
        );

        // The figure ends at x = 5, so 5.5 is just beside it, while -4 is far away on the other
        // side and gives the brightness without a shadow.
        Assert.Equal(isDarker, At(picture, 5.5f, 0).X < At(picture, -4, 0).X - 5);
    }

    /// <summary>
    /// Sets the model on the renderer that is passed in, so a Model chosen by the caller would be
    /// replaced.
    /// </summary>
    private static GameObject Box(float x, float y, MeshRenderer renderer)
    {
        renderer.Model = Shapes.Box(Red);
        return new GameObject("Box", new(x, y, 0)) { renderer };
    }

    private static bool IsRed(Vector3 color) => color.X > 150 && color.Y < 110;

    private static bool IsGreen(Vector3 color) => color.Y > 150 && color.X < 140;

    /// <summary>
    /// Pixel rows count downwards, hence the minus: (3, 2) becomes column 160 + 72 = 232 and row
    /// 120 - 48 = 72.
    /// </summary>
    private static Vector3 At(BoothPicture picture, float x, float y) =>
        picture.At((int)(Width / 2 + x * Height / 10), (int)(Height / 2 - y * Height / 10));

    private BoothPicture Take(params GameObject[] objects) => Take(_ => { }, objects);

    /// <summary>
    /// The change runs between Arrange and the adding of the objects, so it can replace the look
    /// and reach Camera.Main before the objects join the scene.
    /// </summary>
    private BoothPicture Take(Action<Game> change, params GameObject[] objects) =>
        _booth.Take(
            game =>
            {
                Arrange(game);
                change(game);
                game.Scenes.Active.AddAll(objects);
            },
            0
        )[0];

    private static void Arrange(Game game)
    {
        Looks.Base = Plain;
        // 30 * tan(18.92° / 2) = 5, so ten units fit the height at z = 0. From this far
        // perspective is weak: a face at z = -1 looks 30 / 29 times as large.
        game.Scenes.Active.Add(new GameObject("Camera", new(0, 0, -30)) { new Camera { Fov = 18.92f } });
    }

    /// <summary>
    /// Hands on the number of errors and then clears them, so that a sum over its calls counts an
    /// error once.
    /// </summary>
    private sealed class ErrorCounter : Component
    {
        public required Action<int> Count { get; init; }

        protected override void OnFrame()
        {
            Count(Game.Current.Errors.Count);
            Game.Current.Errors.Clear();
        }

        protected override void OnLateFrame() => OnFrame();
    }
}
