using Torvik.Combat;
using Torvik.Multiplayer;

namespace Torvik.Content.Matches;

/// <summary>
/// Ends every match: late in the evening the wood runs out, and both stoves go down by themselves. So does the stove of
/// a house to which nobody comes back, so that its neighbours don't have to fight empty rooms.
/// </summary>
public sealed partial class Firewood : NetworkBehaviour
{
    /// <summary>Seconds for which a match has wood.</summary>
    public const float LastsSeconds = 8 * 60;

    /// <summary>Seconds from a full fire to a cold stove.</summary>
    private const float BurnsDownIn = 4 * 60;

    /// <summary>
    /// Seconds after which a house without players is forsaken. A player who was lost starts the game again and is led
    /// back in less.
    /// </summary>
    private const int SecondsToComeBack = 45;
    private const float ForsakenBurnsDownIn = 60;

    /// <summary>Seconds for a house to which nobody can come back: the winners needn't wait for it.</summary>
    private const float GivenUpBurnsDownIn = 20;
    private const int TicksBetween = NetworkClock.TicksPerSecond;

    private LegacyHealth _health = null!;
    private PvpNexusController _nexus = null!;
    private int _secondsAlone;

    public bool IsLow => _nexus.Age > LastsSeconds;

    /// <summary>True if nobody tends this fire any more.</summary>
    [Networked]
    public partial bool IsForsaken { get; private set; }

    /// <summary>
    /// True once somebody has lived here. A player who has opened the street alone waits for a neighbour as long as he
    /// likes.
    /// </summary>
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

    /// <summary>Takes health by chance, as two logs are never the same. So two stoves never go out at once.</summary>
    private void BurnDown(float seconds) =>
        _health.Add(-(int)MathF.Ceiling(_health.MaxValue / seconds * Dice.Range(.5f, 1.5f)));
}
