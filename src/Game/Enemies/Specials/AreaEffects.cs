using Torvik.Combat;
using Torvik.Enemies.Attacks;
using Torvik.Enemies.Targets;
using Torvik.Hero;

namespace Torvik.Enemies.Specials;

/// <summary>Ground that hurts or hinders players for as long as they stay on it. It goes by itself.</summary>
public sealed class AreaEffects : Component
{
    private const float SecondsToGo = .5f;

    private static readonly uint Players = Layers.Mask(PlayerFacade.BodyLayer);

    private readonly List<IDetectable> _found = [];
    private HitInfo _hit;
    private AttackField? _mark;
    private float _warned;
    private float _left;
    private float _next;
    private Vector3 _aim;
    private float _look;

    /// <summary>The pool that it belongs to.</summary>
    public required PoolData Pool { get; init; }

    /// <summary>As wide as the area looks.</summary>
    public float Radius { get; init; } = 2.2f;

    /// <summary>
    /// The shape of ground that isn't round; it is turned as the area is. Null for a circle with <see cref="Radius"/>.
    /// </summary>
    public AttackShape? Shape { get; init; }

    /// <summary>Seconds in which a mark fills before the ground does anything.</summary>
    public float Warning { get; init; }

    /// <summary>Seconds for which the ground works after that. If infinite, it lasts until <see cref="End"/>.</summary>
    public float Lifetime { get; init; } = 4;

    /// <summary>Seconds between two hits, and before the first.</summary>
    public float SecondsBetween { get; init; } = .5f;

    /// <summary>The damage of the blow that left the area; with 0 it doesn't hurt.</summary>
    public float Damage { get; init; }

    /// <summary>A picture beside the numbers of its damage: players who fight seldom see what they stand in.</summary>
    public Sprite? Icon { get; init; }

    /// <summary>The colour of these numbers; null for that of blows.</summary>
    public Color? NumberColor { get; init; }

    /// <summary>The effect that is put on everybody in the area.</summary>
    public EffectInfo? Effect { get; init; }

    /// <summary>The speed at which it drifts after the player, in world units a second.</summary>
    public float Speed { get; init; }

    /// <summary>Seconds for which it drifts to where the player was when it last looked.</summary>
    public float SecondsBetweenLooks { get; init; } = 1;

    private AttackShape Ground => Shape ?? AttackShape.Circle(Radius);

    private bool IsWarning => _warned < Warning;

    /// <summary>Whether the area works at a place: not during the warning, nor once it has begun to go.</summary>
    public bool Covers(Vector3 place) =>
        Enabled && !IsWarning && Ground.Covers(Transform.ToLocalDirection((place - Transform.Position).Flat()));

    public void Begin(HitInfo blow)
    {
        _hit = blow with
        {
            Amount = (int)MathF.Ceiling(blow.Amount * Damage),
            PercentAmount = blow.PercentAmount * Damage,
            KnockBack = 0,
            Mercy = 0,
            Icon = Icon,
            NumberColor = NumberColor,
        };
        (_warned, _left, _next) = (0, Lifetime, SecondsBetween);
        (_aim, _look) = (Transform.Position, 0);
        Transform.LocalScale = Vector3.One;
        Enabled = true;
        if (Warning > 0)
            _mark = AttackField.Show(this, Ground, Transform.Position, Transform);
    }

    /// <summary>Lets the area go now.</summary>
    public void End()
    {
        if (Enabled)
            Go();
    }

    protected override void OnDisable()
    {
        _mark?.HideFor(this);
        _mark = null;
    }

    protected override void OnFrame()
    {
        if (Speed > 0)
            Drift();
        if (IsWarning)
        {
            Warn();
            return;
        }
        _left -= Time.Delta;
        _next -= Time.Delta;
        if (_left <= 0)
            Go();
        else if (_next <= 0)
            Touch();
    }

    private void Drift()
    {
        _look -= Time.Delta;
        if (_look <= 0 && PlayerFacade.Nearest(Transform.Position) is { } player)
            (_aim, _look) = (player.Transform.Position, SecondsBetweenLooks);
        Transform.Position = Transform.Position.MoveTowards(_aim, Speed * Time.Delta);
    }

    private void Warn()
    {
        _warned += Time.Delta;
        _mark?.Filled = Math.Min(1, _warned / Warning);
        if (!IsWarning)
            _mark?.HideFor(this);
    }

    private void Touch()
    {
        _next += SecondsBetween;
        _found.Clear();
        DetectorExtensions.Detect(Transform.Position, Ground.Reach, [], Players, _found);
        _found.RemoveAll(target => !Covers(AggroAggressor.PlaceOf(target.GameObject.Transform, Transform.Position)));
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
