using System.Diagnostics;
using System.Globalization;
using Torvik.Content.Journey.Tests;
using Torvik.Hero;
using Torvik.Localization;
using Torvik.Ui;
using Raylib = Raylib_cs.Raylib;

namespace Bench.Play;

/// <summary>
/// A player in front of a real window, in real time. He walks by the stick, clicks what he reads, and writes down how
/// long everything takes.
/// </summary>
/// <param name="pictures">The folder for pictures of what he has seen, every few seconds and at each turn.</param>
internal sealed class SeatedPlayer(Game game, GameWindow window, string pictures)
{
    private const double SecondsBetweenPictures = 10;

    /// <summary>Seconds that he needs to read something new.</summary>
    private const double ReadingSeconds = 2;

    private readonly Walker _walker = new(game);
    private readonly Stopwatch _clock = Stopwatch.StartNew();
    private readonly List<double> _frames = [];
    private double _nextPicture;
    private int _pictures;

    /// <summary>The place where he wants to go; null to stand still.</summary>
    public Vector3? Goal { get; set; }

    private double Now => _clock.Elapsed.TotalSeconds;

    /// <summary>Plays until something has happened, and writes down how long that took.</summary>
    /// <param name="play">Called once a frame to use the keys; null to follow <see cref="Goal"/>.</param>
    /// <param name="patience">Seconds after which something must be wrong.</param>
    public void Await(string what, Func<bool> isDone, double patience, Action? play = null)
    {
        var start = Now;
        _frames.Clear();
        window.Hands = play ?? Walk;
        while (!isDone())
        {
            if (Now - start > patience)
            {
                Look($"no {what}");
                throw new TimeoutException($"{patience:0} s without {what}. {this}");
            }
            RunFrame();
        }
        window.Hands = null;
        _frames.Sort();
        Tell(
            $"{what} after {Now - start:0.0} s"
                + (
                    _frames.Count > 0
                        ? $"; frames {_frames[_frames.Count / 2]:0} ms, longest {_frames[^1]:0}, "
                            + $"{_frames.Count(static frame => frame > 100)} over 100"
                        : ""
                )
        );
        Look(what);
    }

    /// <summary>
    /// Clicks a button with a certain text as soon as it is there, again and again until it has helped.
    /// </summary>
    /// <param name="texts">The keys of the texts that the button may have.</param>
    /// <param name="below">The key of a text in the same column, if there are several such buttons.</param>
    public void Press(string what, Func<bool> hasHelped, double patience, string[] texts, string? below = null)
    {
        var (nextTry, isAiming) = (Now + ReadingSeconds, false);
        Await(
            what,
            hasHelped,
            patience,
            () =>
            {
                if (isAiming)
                {
                    InputState.Current.Press(MouseButton.Left);
                    isAiming = false;
                }
                else if (Now > nextTry && FindButton(texts, below) is { } button)
                {
                    // The window reports the click with the next frame.
                    var place = button.Rect.Middle;
                    Raylib.SetMousePosition((int)place.X, (int)place.Y);
                    (nextTry, isAiming) = (Now + ReadingSeconds, true);
                }
            }
        );
    }

    public void Tell(string what) =>
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{_clock.Elapsed:mm\\:ss} {what}"));

    public override string ToString() =>
        $"Screen {UiAnimStateMachine.CurrentState?.Name}, at {PlayerFacade.Instance?.Transform.Position:0.0}, "
        + $"held by \"{PlayerFacade.Instance?.Control}\", {_walker}";

    private void Walk() =>
        InputState.Current.MoveStick(
            Stick.Left,
            Goal is { } goal && PlayerFacade.Instance is { Control.IsLocked: false } ? _walker.GoTo(goal) : default
        );

    private void RunFrame()
    {
        var isSeen = Now > _nextPicture;
        if (isSeen)
            Look("");
        var begin = Stopwatch.GetTimestamp();
        window.RunFrame();
        // The time for saving a picture doesn't count, since no player waits for it.
        if (!isSeen)
            _frames.Add(Stopwatch.GetElapsedTime(begin).TotalMilliseconds);
    }

    private void Look(string what)
    {
        _nextPicture = Now + SecondsBetweenPictures;
        Display.Current.SavePicture(
            Path.Combine(pictures, $"{_pictures++:000} {_clock.Elapsed:mm\\-ss} {what}".TrimEnd() + ".png")
        );
    }

    private Button? FindButton(string[] texts, string? below)
    {
        var all = game.Scenes.FindAll<LocalizationTextComponent>();
        var column = below is null ? null : all.Find(text => text.LocalizationKey == below)?.GameObject.Rect;
        return all.Where(text => texts.Contains(text.LocalizationKey))
            .Select(static text => text.GetInParents<Button>())
            .Where(static button => button is { IsUsable: true })
            .MinBy(button => column is null ? 0 : MathF.Abs(button!.Rect.Middle.X - column.Middle.X));
    }
}
