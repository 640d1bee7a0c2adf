using Torvik.Hero;

namespace Torvik.Enemies;

/// <summary>Thins out an enemy that stands between the camera and the player, so that one never loses sight of oneself.</summary>
public sealed class ThinBeforeDigger : Component
{
    private const float Thinness = .4f;
    private const float FadesPerSecond = 5;

    /// <summary>World units beside the line of sight.</summary>
    private const float Girth = 1.3f;

    /// <summary>Over the player's feet: whoever hides less than that may do so.</summary>
    private const float KneeHeight = .7f;

    private SkinnedRenderer _body = null!;

    /// <summary>World units.</summary>
    public required float Height { get; init; }

    protected override void OnCreate() => _body = GetInChildren<SkinnedRenderer>()!;

    protected override void OnEnable() => _body.Visibility = 1;

    protected override void OnLateFrame()
    {
        var wanted = IsBeforePlayer() ? Thinness : 1;
        if (_body.Visibility != wanted)
            _body.Visibility = Numbers.MoveTowards(_body.Visibility, wanted, FadesPerSecond * Time.Delta);
    }

    private bool IsBeforePlayer()
    {
        if (Camera.Main is not { } camera || PlayerFacade.Instance is not { } player)
            return false;

        var sight = camera.Transform.Forward;
        var ahead = sight.Flat().Normalized();
        var way = player.Transform.Position - Transform.Position;
        var before = Vector3.Dot(way, ahead);
        var aside = MathF.Abs(way.X * ahead.Z - way.Z * ahead.X);
        // How high it reaches on the player, seen from above.
        var hidden = Height + before * sight.Y / MathF.Max(.1f, sight.Flat().Length());
        return before > 0 && aside < Girth && hidden > KneeHeight;
    }
}
