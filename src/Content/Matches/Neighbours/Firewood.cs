using Torvik.Combat;
using Torvik.Multiplayer;

namespace Torvik.Content.Matches;

/// <summary>No match lasts for ever: late in the evening the wood runs out, and both stoves go down by themselves.</summary>
public sealed class Firewood : NetworkBehaviour
{
    /// <summary>Of the match.</summary>
    public const float LastsSeconds = 8 * 60;

    /// <summary>From a full fire to a cold stove.</summary>
    private const float BurnsDownIn = 4 * 60;
    private const int TicksBetween = NetworkClock.TicksPerSecond;

    private LegacyHealth _health = null!;
    private PvpNexusController _nexus = null!;

    public bool IsLow => _nexus.Age > LastsSeconds;

    protected override void OnCreate()
    {
        base.OnCreate();
        (_health, _nexus) = (Need<LegacyHealth>(), Need<PvpNexusController>());
    }

    protected override void NetworkTick()
    {
        base.NetworkTick();
        // The winners' stove burns on, also in the second that has decided it.
        if (NetworkMapGameFlow.Instance is { State: NetworkMapGameFlow.Step.End })
            return;
        if (!IsLow || _health.IsDead || NetworkClock.Current.Tick % TicksBetween != 0)
            return;

        // Two logs are never the same, so that two stoves never go out at once.
        _health.Add(-(int)MathF.Ceiling(_health.MaxValue / BurnsDownIn * Dice.Range(.5f, 1.5f)));
    }
}
