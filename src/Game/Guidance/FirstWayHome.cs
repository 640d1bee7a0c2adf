using Torvik.Cameras;
using Torvik.Hero;
using Torvik.Hero.Reactions;
using Torvik.Travel;

namespace Torvik.Guidance;

/// <summary>
/// Whoever has freed the villagers follows them through their portal, where the others home only ever leap from where they stand.
/// It belongs where that portal is.
/// </summary>
public sealed class FirstWayHome : MonoSingleton<FirstWayHome>
{
    /// <summary>Whoever is nearer has come on foot.</summary>
    private const float InPortal = 3;

    /// <summary>Until the player has been welcomed by those whom he has freed.</summary>
    public static bool IsAhead => VillagersAreFree.Value && FirstTrip.IsAhead && !IsOver.Value;

    internal static IDataProperty<bool> IsOver =>
        DataSaveManager.Instance.GetProperty("came_home_after_villagers", false);

    public required Cutscene Film { get; init; }

    /// <summary>Where the player is seen to come from.</summary>
    public required Transform Start { get; init; }

    public required float SecondsOfRun { get; init; }

    internal static void End() => IsOver.Value = true;

    /// <returns>False if the player goes home as ever.</returns>
    public bool Begin()
    {
        if (
            !IsAhead
            || PlayerFacade.Instance is not { } player
            || Vectors.FlatDistance(player.Transform.Position, Transform.Position) < InPortal
        )
            return false;

        player.Warp(Start.Position);
        player.SetTargetRotation(Start.Rotation);
        Film.Play();
        return true;
    }

    /// <summary>Called by the timeline.</summary>
    public void Follow() => PlayerControlToggler.MoveTo(Transform, SecondsOfRun);

    /// <inheritdoc cref="Follow"/>
    public void Leave()
    {
        PlayerControlToggler.Activate();
        TeleportTrigger.Instance?.TriggerPortal();
    }
}
