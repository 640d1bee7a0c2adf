using Torvik.Hero;

namespace Torvik.Combat;

/// <summary>Lets the bar over its object pale the further the player of this game is away: in a crowd the near ones count.</summary>
public sealed class HealthBarFade : Component
{
    private LegacyHealth _health = null!;

    /// <summary>World units from which on it pales.</summary>
    public float StartDistance { get; set; } = 5;

    /// <summary>World units in which nothing would be left of it.</summary>
    public float FadeSpeed { get; set; } = 10;

    /// <summary>What is left of it in any case.</summary>
    public float MaxFade { get; set; } = .2f;

    protected override void OnCreate()
    {
        base.OnCreate();
        _health = Need<LegacyHealth>();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (_health.IsDead || PlayerFacade.Instance is not { } player)
            return;
        var distance = Vector3.Distance(player.Transform.Position, Transform.Position);
        _health.WorldBar.SetOpacity(Math.Clamp(1 - (distance - StartDistance) / FadeSpeed, MaxFade, 1));
    }
}
