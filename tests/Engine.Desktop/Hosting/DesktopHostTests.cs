/*
 * Runs the desktop host with a hidden window and a small scene, and checks that it survives lost
 * graphics, odd window sizes and a failing program. The constructor builds the scene anew for each
 * test: a box seen by two cameras, one of which draws into a texture that the canvas shows. Frames
 * are run by hand with RunFrame, except where Run itself is tested.
 */
using Raylib_cs;
using SkiaSharp;

namespace Engine.Desktop.Tests;

/// <summary>
/// xUnit runs the tests of one collection one after another, which they need because Raylib has a
/// single window per process.
/// </summary>
[Collection("Window")]
public sealed class DesktopHostTests : IDisposable
{
    private readonly TestGame _game = new();
    private readonly DesktopHost _host;
    private readonly WorldRenderer _world = new(waitsForModels: true);
    private readonly CanvasLayer _canvas = new();

    public DesktopHostTests()
    {
        // The fixed frame keeps time the same from run to run, whatever the speed of the machine.
        var options = new DesktopOptions
        {
            Width = 200,
            Height = 150,
            Hidden = true,
            FixedFrame = .02f,
        };
        _host = new DesktopHost(_game.Game, options);
        _host.Add(_world);
        _host.Add(_canvas);

        // The second camera fills this texture and the canvas shows it, so a restart of the
        // graphics has to bring it back as well.
        var texture = new RenderTexture("Mirror", 32, 32);
        _game.Add(new GameObject("Camera", new(0, 0, -10)) { new Camera { Fov = 53 } });
        _game.Add(new GameObject("Box") { new MeshRenderer { Model = Shapes.Box(0xff2020) } });
        _game.Add(
            new GameObject("Second camera", new(0, 0, -10))
            {
                new Camera { Fov = 53, Target = texture },
            }
        );
        _game.Add(
            new GameObject("Canvas")
            {
                new Canvas(),
                new GameObject("Text") { new Label { Text = "Lower Tuppence" } }.At(At.Top),
                new GameObject("Picture") { new RawImage { Texture = texture } }
                    .Size(400, 400)
                    .At(At.Left),
            }
        );
    }

    /// <summary>
    /// The layers go before the host that draws them, and the game that all of them use goes last.
    /// </summary>
    public void Dispose()
    {
        _canvas.Dispose();
        _world.Dispose();
        _host.Dispose();
        _game.Dispose();
    }

    [Fact]
    public void ALostGraphicsCardStartsAnewWithTheSamePicture()
    {
        var before = TakePicture();
        // Two blank pictures would be equal too, so the first must have enough colours to prove
        // that something was drawn.
        Assert.True(before.Distinct().Count() > 20);

        _host.RestartGraphics();

        Assert.Equal(before, TakePicture());
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(700, 1)]
    [InlineData(1, 500)]
    [InlineData(1900, 40)]
    public void AWindowOfAnySizeIsDrawn(int width, int height)
    {
        // Each quality is tried in the same window, so the change from one to the next is covered
        // too.
        foreach (var quality in Enum.GetValues<Quality>())
        {
            Display.Current.Quality = quality;
            Raylib.SetWindowSize(width, height);
            for (var i = 0; i < 3; i++)
                _host.RunFrame();
        }
    }

    [Fact]
    public void AProgramThatFailsStillEndsInOrder()
    {
        var hasQuit = false;
        _game.Game.Quitting += () => hasQuit = true;
        _host.FrameDrawn += () => throw new InvalidOperationException("no more sound");

        // The exception must not come out of Run. It becomes the exit code 1, and the game still
        // gets its Quitting event.
        Assert.Equal(1, _host.Run());

        Assert.True(hasQuit);
        // The error is taken out of the game's list, and Single also checks that it was noted only
        // once.
        Assert.Equal("no more sound", Assert.Single(_game.TakeErrors()).Message);
    }

    [Fact]
    public void TheMousesArrowLeavesThePictureToAGamepad()
    {
        Assert.False(Raylib.IsCursorHidden());

        InputState.Current.Press(PadButton.South);
        _host.RunFrame();

        Assert.True(Raylib.IsCursorHidden());
    }

    private SKColor[] TakePicture()
    {
        var path = Path.Combine(Application.Folders.Temporary, "shot.png");
        // The first frame brings the scene up to date. The picture is asked for after it and read
        // only when a second frame has run.
        _host.RunFrame();
        Display.Current.SavePicture(path);
        _host.RunFrame();
        using var picture = SKBitmap.Decode(path);
        return picture.Pixels;
    }
}
