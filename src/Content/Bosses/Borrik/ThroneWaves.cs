using Torvik.Bosses;
using Torvik.Enemies;
using Torvik.Enemies.Specials;

namespace Torvik.Content.Bosses;

/// <summary>Calls one number after the other, and all who have it come. Nobody reaches him meanwhile.</summary>
public sealed class ThroneWaves : SpecialAttack
{
    private const float SecondsToSee = .5f;
    private const float SecondsBetween = .7f;

    /// <summary>
    /// Seconds after which a wave ends even if some are left: players who hide from the fight are not waited for.
    /// </summary>
    private const float LongestWave = 25;

    private SpawnedMinionHandler _staff = null!;
    private VirtualCamera _view = null!;

    public required Wave[] Waves { get; init; }
    public required EnemyTemplate Staff { get; init; }

    /// <summary>The clerks who have waited longest.</summary>
    public required EnemyTemplate Elite { get; init; }
    public required BossVoice Voice { get; init; }

    /// <summary>Borrik's figure on the throne.</summary>
    public required GameObject Usher { get; init; }

    protected override void OnWake()
    {
        base.OnWake();
        _staff = new SpawnedMinionHandler(Self);
        _view = new VirtualCamera
        {
            Priority = 12,
            Enabled = false,
            Follow = Usher.Transform,
            Body = new Framing
            {
                Distance = 19,
                Pitch = 20,
                Offset = new(0, 3.4f, 0),
            },
        };
        Usher.Add(new GameObject("Call") { _view });
    }

    protected override IEnumerator<Wait> Perform()
    {
        var borrik = Self.Need<Boss>();
        var queue = Self.Arena?.GetInChildren<HeadOfTheQueue>();
        Self.ToggleDetection(false);
        try
        {
            foreach (var wave in Waves)
            {
                // The player first sees who calls, and then who comes.
                _view.Enabled = true;
                Voice.Say("talk_borrik_1");
                yield return WindUp(BorrikMoves.Next, BorrikClips.NextCalls, BorrikClips.NextCalls);
                queue?.CallNext();
                yield return Wait.Seconds(SecondsToSee);
                _view.Enabled = false;
                yield return Wait.For(_staff.Call(() => Staff, wave.Staff, wave.Staff, distance: 4.5f));
                yield return Wait.For(_staff.Call(() => Elite, wave.Elites, wave.Staff + wave.Elites, distance: 5.5f));
                var end = Time.Now + LongestWave;
                while (_staff.Count > 0 && Time.Now < end && borrik.HasVisitor)
                {
                    _staff.Lead(Target.Position);
                    yield return Wait.Frame;
                }
                if (!borrik.HasVisitor)
                    break;

                yield return Wait.Seconds(SecondsBetween);
            }
            // The player's own number. It also comes up for players who have seen the entrance before.
            queue?.CallNext();
        }
        finally
        {
            _view.Enabled = false;
            Self.ToggleDetection(!Self.Health.IsDead);
        }
    }

    /// <summary>How many come for one number.</summary>
    public readonly record struct Wave(int Staff, int Elites);
}
