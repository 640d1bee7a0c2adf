using Torvik.Combat;
using Torvik.Hero;

namespace Torvik.Enemies;

/// <summary>
/// Lets the bar and the badge above its object pale with the distance from this game's player: in a crowd the near ones
/// count.
/// </summary>
public sealed class HealthBarFade : Component
{
    private LegacyHealth _health = null!;
    private LevelWorldSpaceUIPresenter? _level;

    /// <summary>The distance from which on they pale, in world units.</summary>
    public float StartDistance { get; set; } = 5;

    /// <summary>The distance over which they would vanish, in world units.</summary>
    public float FadeSpeed { get; set; } = 10;

    /// <summary>The part of them that stays in any case.</summary>
    public float MaxFade { get; set; } = .2f;

    protected override void OnCreate()
    {
        _health = Need<LegacyHealth>();
        _level = Get<LevelWorldSpaceUIPresenter>();
    }

    protected override void OnFrame()
    {
        if (_health.IsDead || PlayerFacade.Instance is not { } player)
            return;
        var distance = Vector3.Distance(player.Transform.Position, Transform.Position);
        var opacity = Math.Clamp(1 - (distance - StartDistance) / FadeSpeed, MaxFade, 1);
        _health.WorldBar.SetOpacity(opacity);
        _level?.SetOpacity(opacity);
    }
}
