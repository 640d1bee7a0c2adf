using Torvik.Cameras;
using Torvik.Hero;
using Torvik.Hero.Reactions;
using Torvik.Travel;

namespace Torvik.Guidance;

/// <summary>
/// Lets a player who has freed the villagers follow them through their portal. Later ways home only begin with a leap
/// from where he stands. It belongs where that portal is.
/// </summary>
public sealed class FirstWayHome : MonoSingleton<FirstWayHome>
{
    /// <summary>World units. A player who is nearer has come on foot.</summary>
    private const float InPortal = 3;

    /// <summary>True until the people whom the player has freed have welcomed him.</summary>
    public static bool IsAhead => VillagersAreFree.Value && FirstTrip.IsAhead && !IsOver.Value;

    internal static IDataProperty<bool> IsOver =>
        DataSaveManager.Instance.GetProperty("came_home_after_villagers", false);

    public required Cutscene Film { get; init; }

    /// <summary>The place from which the player is seen to come.</summary>
    public required Transform Start { get; init; }

    public required float SecondsOfRun { get; init; }

    internal static void End() => IsOver.Value = true;

    /// <returns>False if the player goes home in the usual way.</returns>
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
