using System.Collections.Concurrent;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>
/// Takes pictures of games with the real renderer, for tests and for people who make models and screens. It has one
/// hidden window on a thread of its own. A program can have one booth at a time.
/// </summary>
public sealed class PictureBooth : IDisposable
{
    private const float FrameLength = 1 / 30f;

    private readonly BlockingCollection<Action> _work = [];
    private readonly Thread _thread;
    private readonly DesktopOptions _options;
    private WorldRenderer _world = null!;
    private CanvasLayer _canvas = null!;

    public PictureBooth(int width = 640, int height = 480)
    {
        _options = new DesktopOptions
        {
            Width = width,
            Height = height,
            Hidden = true,
        };
        _thread = new Thread(Run) { Name = "Picture booth", IsBackground = true };
        _thread.Start();
        Do(() => { });
    }

    public Quality Quality { get; init; } = Quality.High;

    /// <summary>Plays a new game and takes its picture at moments of it.</summary>
    /// <param name="arrange">Puts into the game what is to be seen.</param>
    /// <param name="moments">Seconds after the start at which pictures are taken, in rising order.</param>
    /// <exception cref="AggregateException">Something failed in the game.</exception>
    public IReadOnlyList<BoothPicture> Take(Action<Game> arrange, params float[] moments)
    {
        var pictures = new List<BoothPicture>();
        Do(() => Play(arrange, moments, pictures));
        return pictures;
    }

    public void Dispose()
    {
        _work.CompleteAdding();
        _thread.Join();
        _work.Dispose();
    }

    private void Run()
    {
        DesktopWindow? window = null;
        foreach (var work in _work.GetConsumingEnumerable())
        {
            // The window opens with the first piece of work, so that a missing screen is reported to the caller.
            window ??= Open();
            work();
        }
        if (window is null)
            return;

        _canvas.Dispose();
        _world.Dispose();
        window.Dispose();
    }

    private DesktopWindow? Open()
    {
        try
        {
            var window = new DesktopWindow(_options);
            _world = new WorldRenderer(waitsForModels: true);
            _canvas = new CanvasLayer();
            return window;
        }
        catch (WindowException)
        {
            return null;
        }
    }

    private void Do(Action work)
    {
        Exception? failure = null;
        using var done = new ManualResetEventSlim();
        _work.Add(() =>
        {
            try
            {
                if (_world is null)
                    throw new WindowException("The booth could not open its window.");
                work();
            }
            catch (Exception error)
            {
                failure = error;
            }
            finally
            {
                done.Set();
            }
        });
        done.Wait();
        if (failure is not null)
            throw new AggregateException("The picture could not be taken.", failure);
    }

    private void Play(Action<Game> arrange, float[] moments, List<BoothPicture> pictures)
    {
        // A picture is the same on every machine and leaves the player's progress alone.
        var folder = Directory.CreateTempSubdirectory("picture-booth-");
        try
        {
            using var game = new Game { LogErrors = false, KeepsFrameRate = false };
            Application.Folders = ApplicationFolders.Under(folder.FullName);
            Play(game, arrange, moments, pictures);
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }

    private void Play(Game game, Action<Game> arrange, float[] moments, List<BoothPicture> pictures)
    {
        DesktopWindow.Measure();
        Display.Current.Quality = Quality;
        arrange(game);
        var taken = 0;
        for (var time = 0f; taken < moments.Length; time += FrameLength)
        {
            var isMoment = time >= moments[taken] - FrameLength / 2;
            game.Render = isMoment ? () => pictures.Add(TakePicture()) : null;
            game.Step(FrameLength);
            if (isMoment)
                taken++;
        }
        if (game.Errors.Count > 0)
            throw new AggregateException(game.Errors.Select(error => error.error));
    }

    private unsafe BoothPicture TakePicture()
    {
        var pixels = Display.Current.Pixels;
        Raylib.BeginDrawing();
        Raylib.ClearBackground(Raylib_cs.Color.Black);
        _world.Draw(pixels);
        _canvas.Draw(pixels);
        Rlgl.DrawRenderBatchActive();
        var (width, height) = ((int)pixels.X, (int)pixels.Y);
        var screen = Rlgl.ReadScreenPixels(width, height);
        var rgba = new ReadOnlySpan<byte>(screen, width * height * 4).ToArray();
        Raylib.MemFree(screen);
        Raylib.EndDrawing();
        return new BoothPicture(width, height, rgba);
    }
}
