using Torvik.Combat;
using Torvik.Enemies.Attacks;
using Torvik.Enemies.Highlighting;

namespace Torvik.Enemies.Specials;

/// <summary>
/// Flies in a high arc. The place where it comes down is marked during the flight, and everybody who is still there is
/// hit. It may lie there for a moment before it bursts, and something may stay behind.
/// </summary>
public sealed class LobbedShot : Projectile
{
    private MaterialIntervalHighlighter _blinking = null!;
    private AttackField? _field;
    private HitInfo _info;
    private Vector3 _place;
    private float _seconds;
    private float _age;

    /// <summary>The shot flies high and slowly, so that the player has time to leave.</summary>
    public LobbedShot() => (Speed, Curvature, Overshoot, ShortestFlight) = (13, 7, 0, .9f);

    /// <summary>The body that is seen.</summary>
    public required GameObject Body { get; init; }

    /// <summary>The radius of the ground that it strikes.</summary>
    public float Radius { get; init; } = 2.2f;

    /// <summary>Seconds from its landing to its burst; 0 bursts at once.</summary>
    public float Fuse { get; init; }

    /// <summary>An effect where it bursts. It goes back to its pool by itself.</summary>
    public PoolData? BurstPool { get; init; }

    /// <summary>The pool of an <see cref="AreaEffects"/> that stays there; null for none.</summary>
    public PoolData? AreaPool { get; init; }

    /// <summary>
    /// The pool of the shots into which it comes apart at the top of its arc. They come down round the place, and share
    /// its damage.
    /// </summary>
    public PoolData? Parts { get; init; }

    public int PartCount { get; init; } = 6;

    /// <summary>How far from the place the parts come down at most.</summary>
    public float PartSpread { get; init; } = 4;

    /// <summary>Raised when it lies there and is about to burst.</summary>
    public Signal OnLit { get; } = [];

    public Signal OnBurst { get; } = [];

    public override event Action<HitInfo>? Hit;

    /// <summary>Takes the shot away: it doesn't land.</summary>
    public void Cancel() => Dispose();

    protected override void OnCreate() => _blinking = Body.Add(new MaterialIntervalHighlighter());

    protected override void OnStarted(HitInfo info, IReadOnlyList<IGameObjectFilter> filters, float duration)
    {
        (_info, _place, _seconds, _age) = (info, End, duration, 0);
        Body.Active = true;
        Announce();
    }

    protected override void OnFrame()
    {
        _age += Time.Delta;
        _field?.Filled = Math.Clamp(_age / _seconds, 0, 1);
        if (Parts is not null && _age >= _seconds / 2)
            ComeApart(Parts);
        else
            base.OnFrame();
    }

    protected override void OnArrived() => Run(Fuse > 0 ? Smoulder() : Burst());

    // A wall or a rock has stopped it.
    protected override void OnStopped()
    {
        base.OnStopped();
        _field?.HideFor(this);
        Dispose();
    }

    protected override void OnDisable()
    {
        _field?.HideFor(this);
        _field = null;
    }

    private void ComeApart(PoolData parts)
    {
        var info = _info with { Amount = Math.Max(1, _info.Amount / PartCount) };
        var first = Dice.Range(0f, 360);
        for (var i = 0; i < PartCount; i++)
        {
            var turn = Angles.About(Vector3.UnitY, first + i * 360f / PartCount);
            var way = Vector3.Transform(Vector3.UnitZ, turn) * Dice.Range(PartSpread / 2, PartSpread);
            if (Game.Current.Navigation.Sample(_place + way, 1, out var place))
                Pools.Get<LobbedShot>(parts, at: Transform.Position).Setup(Transform.Position, place, info, []);
        }
        _field?.HideFor(this);
        Dispose();
    }

    private void Announce() => _field = AttackField.Show(this, AttackShape.Circle(Radius), _place);

    private IEnumerator<Wait> Smoulder()
    {
        _field?.Strike(_info);
        OnLit.Raise();
        _blinking.StartExplosionBlinking(Fuse);
        (_seconds, _age) = (Fuse, 0);
        yield return Wait.Seconds(Fuse);
        yield return Wait.For(Burst());
    }

    private IEnumerator<Wait> Burst()
    {
        const float SecondsOfSmoke = .1f;

        if (_field?.Strike(_info) == true)
            Hit?.Invoke(_info);
        _field?.HideFor(this);
        _field = null;
        Body.Active = false;
        OnBurst.Raise();
        if (BurstPool is not null)
            Pools.Get(BurstPool, at: _place);
        if (AreaPool is not null)
            Pools.Get<AreaEffects>(AreaPool, at: _place).Begin(_info);
        yield return Wait.Seconds(SecondsOfSmoke);
        Dispose();
    }
}
