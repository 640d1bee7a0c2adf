using Torvik.Bosses;
using Torvik.Enemies;
using Torvik.Enemies.Specials;

namespace Torvik.Content.Bosses;

/// <summary>Calls one number after the other, and all who have it come. Nobody reaches him meanwhile.</summary>
public sealed class ThroneWaves : SpecialAttack
{
    const float SecondsBetween = .7f;

    /// <summary>Whoever hides from the fight is not waited for.</summary>
    const float LongestWave = 25;

    CalledStaff _staff = null!;
    BossView _view = null!;

    /// <summary>How many come for each number.</summary>
    public required int[] Waves { get; init; }
    public required EnemyTemplate Staff { get; init; }
    public required BossVoice Voice { get; init; }

    /// <summary>What is seen of him on his throne.</summary>
    public required GameObject Usher { get; init; }

    protected override void OnWake()
    {
        base.OnWake();
        _staff = new CalledStaff(Self);
        // Those whom he calls come from all sides, and nobody strikes from outside the picture.
        _view = Usher.Add(new BossView(priority: 12, distance: 35, pitch: 46, middle: .47f));
    }

    protected override IEnumerator<Wait> Perform()
    {
        var borrik = Self.Need<Boss>();
        var queue = Self.Arena?.GetInChildren<HeadOfTheQueue>();
        Self.ToggleDetection(false);
        _view.Show(Target);
        try
        {
            foreach (var count in Waves)
            {
                Voice.Say("talk_borrik_1");
                yield return WindUp(BorrikMoves.Next, BorrikClips.NextCalls, BorrikClips.NextCalls);
                queue?.CallNext();
                yield return Wait.For(_staff.Call(Staff, count, count, distance: 4.5f));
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
        }
        finally
        {
            _view.Hide();
            Self.ToggleDetection(true);
        }
    }
}
