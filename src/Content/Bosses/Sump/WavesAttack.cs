using Torvik.Enemies.Attacks;
using Torvik.Enemies.Specials;

namespace Torvik.Content.Bosses;

/// <summary>
/// Throws himself about in his tub. Three times water runs out over every other slice of the floor, and each time over
/// those that were dry before.
/// </summary>
public sealed class WavesAttack : SpecialAttack
{
    private const int Slices = 4;
    private const float Angle = 180f / Slices;
    private const float Reach = 15;

    /// <summary>The ring of water that runs outwards whenever it is switched on.</summary>
    public required GameObject Ring { get; init; }

    protected override IEnumerator<Wait> Perform()
    {
        var wave = MarkSlices(0);
        yield return WindUp(SumpMoves.Waves, SumpClips.FirstRing, SumpClips.FirstRing, wave);
        Break(wave);
        foreach (
            var (number, seconds) in ((int, float)[])
                [(1, SumpClips.SecondRing - SumpClips.FirstRing), (2, SumpClips.ThirdRing - SumpClips.SecondRing)]
        )
        {
            wave = MarkSlices(number);
            yield return WindUp(seconds, wave);
            Break(wave);
        }
        yield return Wait.Seconds(.9f);
    }

    private AttackField[] MarkSlices(int wave) =>
        [.. Enumerable.Range(0, Slices).Select(i => Mark(AttackShape.Fan(Reach, Angle), (2 * i + wave) * Angle))];

    private void Break(AttackField[] wave)
    {
        foreach (var slice in wave)
        {
            slice.Strike(Hit);
            slice.Hide();
        }
        Ring.Active = false;
        Ring.Active = true;
    }
}
