using Torvik.Combat;
using Torvik.Multiplayer;

namespace Torvik.Content.Matches;

/// <summary>
/// Ends every match: late in the evening the wood runs out, and both stoves go down by themselves. So does the stove of a house
/// to which nobody comes back, so that its neighbours don't have to fight empty rooms.
/// </summary>
public sealed partial class Firewood : NetworkBehaviour
{
    /// <summary>Of the match.</summary>
    public const float LastsSeconds = 8 * 60;

    /// <summary>From a full fire to a cold stove.</summary>
    private const float BurnsDownIn = 4 * 60;

    /// <summary>Whoever was lost starts the game again and is led back in less.</summary>
    private const int SecondsToComeBack = 45;
    private const float ForsakenBurnsDownIn = 60;

    /// <summary>Nobody can come back: whoever has won needn't wait for it.</summary>
    private const float GivenUpBurnsDownIn = 20;
    private const int TicksBetween = NetworkClock.TicksPerSecond;

    private LegacyHealth _health = null!;
    private PvpNexusController _nexus = null!;
    private int _secondsAlone;

    public bool IsLow => _nexus.Age > LastsSeconds;

    /// <summary>Nobody tends this fire any more.</summary>
    [Networked]
    public partial bool IsForsaken { get; private set; }

    /// <summary>Somebody has lived here. Whoever has opened the street alone waits for a neighbour as long as he likes.</summary>
    [Networked]
    private partial bool WasTended { get; set; }

    protected override void OnCreate()
    {
        base.OnCreate();
        (_health, _nexus) = (Need<LegacyHealth>(), Need<PvpNexusController>());
    }

    protected override void NetworkTick()
    {
        base.NetworkTick();
        // The winners' stove burns on, also in the second that has decided it.
        if (NetworkMapGameFlow.Instance is not { State: NetworkMapGameFlow.Step.Playing })
            return;
        if (_health.IsDead || NetworkClock.Current.Tick % TicksBetween != 0)
            return;

        var team = Need<ITeamMember>().Team;
        var family = IAvatar.All.Where(one => one.GameObject.Get<ITeamMember>()?.Team == team).ToList();
        var isTended = family.Exists(static one => !one.HasGone);
        var isGivenUp = family is [_, ..] && family.TrueForAll(static one => one.HasGivenUp);
        WasTended |= isTended;
        _secondsAlone = isTended || !WasTended ? 0 : _secondsAlone + 1;
        IsForsaken = _secondsAlone > (isGivenUp ? 0 : SecondsToComeBack);
        if (IsForsaken)
            BurnDown(isGivenUp ? GivenUpBurnsDownIn : ForsakenBurnsDownIn);
        else if (IsLow)
            BurnDown(BurnsDownIn);
    }

    /// <summary>Two logs are never the same, so that two stoves never go out at once.</summary>
    private void BurnDown(float seconds) =>
        _health.Add(-(int)MathF.Ceiling(_health.MaxValue / seconds * Dice.Range(.5f, 1.5f)));
}
