using Torvik.Combat;
using Torvik.Effects;
using Torvik.Hero;

namespace Torvik.Enemies.Specials;

/// <summary>Ground that hurts or hinders players for as long as they stay on it. It goes by itself.</summary>
public sealed class HazardArea : Component
{
    private const float SecondsToGo = .5f;

    private static readonly uint Players = Layers.Mask(PlayerFacade.BodyLayer);

    private readonly List<IDetectable> _found = [];
    private HitInfo _hit;
    private float _left;
    private float _next;

    /// <summary>The pool that it belongs to.</summary>
    public required PoolData Pool { get; init; }

    /// <summary>As wide as it looks.</summary>
    public float Radius { get; init; } = 2.2f;

    public float Lifetime { get; init; } = 4;

    /// <summary>Also until the first time.</summary>
    public float SecondsBetween { get; init; } = .5f;

    /// <summary>Of the blow that has left it; 0 doesn't hurt.</summary>
    public float Damage { get; init; }

    /// <summary>Put on everybody in it.</summary>
    public EffectInfo? Effect { get; init; }

    /// <summary>With which it drifts after the player, in world units a second.</summary>
    public float Speed { get; init; }

    /// <summary>It has not begun to go.</summary>
    public bool Covers(Vector3 place) => Enabled && Vectors.FlatDistance(Transform.Position, place) <= Radius;

    public void Begin(HitInfo blow)
    {
        _hit = blow with
        {
            Amount = (int)MathF.Ceiling(blow.Amount * Damage),
            PercentAmount = blow.PercentAmount * Damage,
            KnockBack = 0,
            Mercy = 0,
        };
        (_left, _next) = (Lifetime, SecondsBetween);
        Transform.LocalScale = Vector3.One;
        Enabled = true;
    }

    protected override void OnFrame()
    {
        if (Speed > 0 && PlayerFacade.Nearest(Transform.Position) is { } player)
            Transform.Position = Transform.Position.MoveTowards(player.Transform.Position, Speed * Time.Delta);
        _left -= Time.Delta;
        _next -= Time.Delta;
        if (_left <= 0)
            Go();
        else if (_next <= 0)
            Touch();
    }

    private void Touch()
    {
        _next += SecondsBetween;
        _found.Clear();
        DetectorExtensions.Detect(Transform.Position, Radius, [], Players, _found);
        foreach (var target in _found)
        {
            if (Damage > 0)
                target.GameObject.Hit(_hit);
            target.GameObject.Get<EffectsHandler>()?.TryAddEffect(Effect);
        }
    }

    private void Go()
    {
        Enabled = false;
        Transform.ScaleTo(.01f, SecondsToGo).SetEase(Ease.InQuad).OnComplete(() => Pools.TryReturn(Pool, GameObject));
    }
}
