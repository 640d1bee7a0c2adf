using Torvik.Hero;

namespace Torvik.Enemies;

/// <summary>
/// Makes an enemy between the camera and the player half transparent, so that the player never loses sight of his
/// digger.
/// </summary>
public sealed class ThinBeforeDigger : Component
{
    private const float FadesPerSecond = 5;

    /// <summary>The visible part of it while it hides the player.</summary>
    private const float Thinness = .4f;

    /// <summary>The height over the player's feet. Enemies that hide less than that stay solid.</summary>
    private const float KneeHeight = .7f;

    private List<SkinnedRenderer> _parts = [];
    private float _visibility = 1;

    /// <summary>The height of the enemy, in world units.</summary>
    public required float Height { get; init; }

    /// <summary>How far it reaches to either side of the line of sight, in world units.</summary>
    public float Girth { get; init; } = 1.3f;

    protected override void OnCreate() => _parts = GetAllInChildren<SkinnedRenderer>(inactive: true);

    protected override void OnEnable() => Show(1);

    protected override void OnLateFrame()
    {
        var wanted = IsBeforePlayer() ? Thinness : 1;
        if (_visibility != wanted)
            Show(Numbers.MoveTowards(_visibility, wanted, FadesPerSecond * Time.Delta));
    }

    private void Show(float visibility)
    {
        _visibility = visibility;
        foreach (var part in _parts)
            part.Visibility = visibility;
    }

    private bool IsBeforePlayer()
    {
        if (Camera.Main is not { } camera || PlayerFacade.Instance is not { } player)
            return false;

        var sight = player.Transform.Position - camera.Transform.Position;
        var ahead = sight.Flat().Normalized();
        var way = player.Transform.Position - Transform.Position;
        var before = Vector3.Dot(way, ahead);
        var aside = MathF.Abs(way.X * ahead.Z - way.Z * ahead.X);
        // How high on the player the enemy reaches, seen from above.
        var hidden = Height + before * sight.Y / MathF.Max(.1f, sight.Flat().Length());
        return before > 0 && aside < Girth && hidden > KneeHeight;
    }
}
