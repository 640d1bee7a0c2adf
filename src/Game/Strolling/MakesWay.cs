using Torvik.Hero;
using Torvik.Items;

namespace Torvik.Strolling;

/// <summary>Neither walks through the player nor stands in its way.</summary>
public sealed class MakesWay : Component
{
    /// <summary>From the middle of the player to its own.</summary>
    private const float LeastDistance = 1.6f;

    /// <summary>While all look at the player: as it tries on clothes, or at its party.</summary>
    private const float ShowDistance = 5;
    private const float StepAsideSpeed = 5;

    private NavAgent _agent = null!;

    protected override void OnCreate() => _agent = Need<NavAgent>();

    protected override void OnFrame()
    {
        if (PlayerFacade.Instance is not { } player)
            return;

        var away = Transform.Position - player.Transform.Position;
        var isShowing = InventoryView.CurrentMode != InventoryView.Mode.None || player.Films.IsLocked;
        var distance = isShowing ? ShowDistance : LeastDistance;
        var missing = distance - away.Length();
        if (missing <= 0)
            return;

        var aside = away.Flat() == default ? Transform.Right : Vector3.Normalize(away.Flat());
        // Whoever wants to go just there is as near as he gets: he would run in circles, or on the spot.
        if (Vectors.FlatDistance(_agent.Destination, player.Transform.Position) <= distance)
            _agent.Destination = Transform.Position + aside * missing;
        // Whoever is on his way to the other side would be pushed back for as long as the player stands there.
        else if (Vector3.Dot(_agent.Velocity, aside) < 0)
        {
            var round = Vector3.Cross(Vector3.UnitY, aside);
            aside = Vector3.Normalize(aside + (Vector3.Dot(_agent.Velocity, round) < 0 ? -round : round));
        }
        _agent.NextPosition += aside * MathF.Min(missing, StepAsideSpeed * Time.Delta);
    }
}
