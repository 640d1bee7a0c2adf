using Torvik.Combat;
using Torvik.Hero;

namespace Torvik.Enemies;

/// <summary>Lets bar and badge over its object pale the further the player of this game is away: in a crowd the near ones count.</summary>
public sealed class HealthBarFade : Component
{
    private LegacyHealth _health = null!;
    private LevelWorldSpaceUIPresenter? _level;

    /// <summary>World units from which on it pales.</summary>
    public float StartDistance { get; set; } = 5;

    /// <summary>World units in which nothing would be left of it.</summary>
    public float FadeSpeed { get; set; } = 10;

    /// <summary>What is left of it in any case.</summary>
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
