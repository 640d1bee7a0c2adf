using Oskel;
using Torvik.Hero;
using Torvik.Items;

namespace Torvik.Machines;

/// <summary>A piano that knows one tune. It plays a note of it for each ore that the player digs nearby.</summary>
public sealed class OrePiano : Component
{
    private const float Hearing = 45;
    private const float SecondsBetween = .16f;
    private const float SecondsOfBeat = .3f;
    private const float SecondsDown = .05f;
    private const float SecondsUp = .2f;

    /// <summary>The most notes that wait to be played. A lot of ore at once should not be heard for a minute.</summary>
    private const int MostWaiting = 6;

    private static readonly int[] HalfSteps = [0, 2, 4, 5, 7, 9, 11];

    private Backpack? _backpack;
    private int _next;
    private int _waiting;
    private float _pause;
    private float _between;

    /// <summary>The keys from the lowest to the highest.</summary>
    public required IReadOnlyList<Transform> Keys { get; init; }
    public required float KeyTravel { get; init; }

    /// <summary>The tune, as numbers of keys.</summary>
    public required IReadOnlyList<int> Tune { get; init; }

    /// <summary>The sound of the lowest key.</summary>
    public required OskelSoundSourceCompatibilityWrapper Note { get; init; }

    /// <summary>The number of tunes after which its listeners applaud.</summary>
    public int TunesForApplause { get; init; } = 6;
    public Signal OnApplause { get; } = [];

    /// <summary>Plays the whole tune, for somebody who sits down at it. That alone brings no applause.</summary>
    public void PlayTune() => (_next, _waiting, _between) = (0, Tune.Count, SecondsOfBeat);

    protected override void OnStart() => PlayerFacade.Follow(this, Watch, Unwatch);

    protected override void OnFrame()
    {
        _pause -= Time.Delta;
        if (_waiting == 0 || _pause > 0)
            return;

        _waiting--;
        _pause = _between;
        Press(Tune[_next++ % Tune.Count]);
        if (_next % (Tune.Count * TunesForApplause) == 0)
            OnApplause.Raise();
    }

    private void Watch(PlayerFacade player)
    {
        _backpack = player.Backpack;
        _backpack.ResourceCollected += Listen;
    }

    private void Unwatch(PlayerFacade player)
    {
        _backpack?.ResourceCollected -= Listen;
        _backpack = null;
    }

    private void Listen(IOrePiece piece)
    {
        if (Vectors.FlatDistance(PlayerFacade.Instance!.Transform.Position, Transform.Position) < Hearing)
            (_waiting, _between) = (Math.Min(_waiting + 1, MostWaiting), SecondsBetween);
    }

    private void Press(int key)
    {
        Keys[key].LocalMoveYTo(-KeyTravel, SecondsDown).OnComplete(() => Keys[key].LocalMoveYTo(0, SecondsUp));
        Note.PlaySound(streamer => streamer.Settings.Pitch *= MathF.Pow(2, HalfSteps[key] / 12f));
    }
}
