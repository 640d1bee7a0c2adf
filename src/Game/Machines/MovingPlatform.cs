using Torvik.Hero;

namespace Torvik.Machines;

/// <summary>
/// Takes along a player who stands still on it, however it moves and turns. He can always walk off it, and walls stop
/// him if it would press him against them.
/// </summary>
public sealed class MovingPlatform : Component
{
    private const float Height = 1.5f;

    /// <summary>Where the player stood in the last frame: in the world, and seen from the platform.</summary>
    private (Vector3 World, Vector3 Here)? _standing;

    /// <summary>The radius; the platform is round.</summary>
    public required float Radius { get; init; }

    /// <summary>The radius of the part in its middle that stands still.</summary>
    public float InnerRadius { get; init; }

    protected override void OnLateFrame()
    {
        var player = PlayerFacade.Instance;
        if (player is not { Movement.IsMoving: false, Health.IsDead: false })
        {
            _standing = null;
            return;
        }

        if (_standing is var (world, here))
            Carry(player, Transform.ToWorldPoint(here) - world);
        var place = player.Transform.Position;
        _standing = IsOn(Transform.ToLocalPoint(place)) ? (place, Transform.ToLocalPoint(place)) : null;
    }

    protected override void OnDisable() => _standing = null;

    private static void Carry(PlayerFacade player, Vector3 way)
    {
        if (way != default)
            player.CharacterController.Move(way);
    }

    private bool IsOn(Vector3 place) =>
        MathF.Abs(place.Y) < Height && place.AsXZ().Length() is var away && away < Radius && away > InnerRadius;
}
