using Torvik.Cameras;
using Torvik.Caves;
using Torvik.Collectables;

namespace Torvik.Enemies.Zones.Rewards;

/// <summary>
/// Opens a cave to a player who walks into it. It is the prize at the end of the floor below. If a combat zone
/// surrounds it, it comes down only when that is won.
/// </summary>
public sealed class CaveRune : TagTrigger, IZonePrize
{
    /// <summary>Seconds until it comes down. Players first see its guard faint.</summary>
    private const float SecondsOfFall = 2.4f;
    private const float FallHeight = 13;
    private const float SecondsDown = .7f;
    private const float SecondsUp = .55f;
    private const float LargerAloft = 1.2f;
    private const float SecondsAloft = .9f;
    private const float SecondsIntoPack = .3f;

    /// <summary>
    /// Seconds until the camera, on its way back, sees the next prize come down in front of it, and not through it.
    /// </summary>
    private const float SecondsToLeave = .8f;

    /// <summary>How hard the ground shakes as it lands.</summary>
    private const float Thump = 2.2f;

    /// <summary>Where it is held, over the player's head.</summary>
    private static readonly Vector3 Aloft = new(0, 3.4f, 0);

    private Collider _reach = null!;
    private CombatZone? _guard;
    private Routine? _look;

    public required CaveLoadSettings Cave { get; set; }

    /// <summary>The body that is seen, at the player's feet.</summary>
    public required Transform Stone { get; init; }

    /// <summary>A light that shows from afar where it lies.</summary>
    public required GameObject Shaft { get; init; }

    /// <summary>Particles that burst out as it is taken.</summary>
    public required ParticleSystem Glory { get; init; }

    /// <summary>Shows it to the player when it comes, and when it is taken.</summary>
    public required GreatMoment Moment { get; init; }

    public Signal OnTaken { get; } = [];

    public bool IsWaiting => !Cave.IsUnlocked;

    [Runtime]
    public bool IsComing { get; private set; }

    /// <summary>Raised when its zone is won and it comes down.</summary>
    public Signal OnCame { get; } = [];

    /// <summary>Raised when nobody guards it any more, also if its zone was won on an earlier visit.</summary>
    public Signal OnFree { get; } = [];

    protected override void OnCreate()
    {
        base.OnCreate();
        _reach = Need<Collider>();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        if (Cave.IsUnlocked)
            GameObject.Active = false;
    }

    protected override void OnStart()
    {
        base.OnStart();
        _guard = CombatZone.At(Transform.Position);
        _guard?.Prizes.Add(this);
        if (_guard is not { IsCompleted: false })
        {
            if (_guard is not null)
                OnFree.Raise();
            return;
        }

        Show(false);
        _guard.OnCompleted.Add(Await);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        IsComing = false;
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        _guard.OrNull()?.OnCompleted.Remove(Await);
    }

    protected override void InternalTriggerEnter(Collider collider)
    {
        base.InternalTriggerEnter(collider);
        if (Cave.IsUnlocked)
            return;

        Cave.Unlock();
        OnTaken.Raise();
        var hero = (collider.Transform.Position - Transform.Position).Flat();
        HoldUp(hero);
        // Without this, a player who comes from the south would stand behind the buttons.
        Moment.Transform.Position += hero;
        Moment.Show();
        HoldNextPrize();
        // The player may have gone and come back. Then the arrow would not know of the prizes that still come here.
        if (_guard is not null)
            CombatZoneRegister.Register(_guard);
    }

    private static void HoldBreath() =>
        TimeSlower.Play(target: .12f, interval: .02f, step: .3f, hold: .8f, lowest: .12f);

    private void Show(bool isThere)
    {
        _reach.Enabled = isThere;
        Stone.GameObject.Active = isThere;
        Shaft.Active = isThere;
    }

    private void Await()
    {
        IsComing = !Cave.IsUnlocked;
        Later(MathF.Max(SecondsOfFall, _guard!.SecondsToPrize), ComeDown);
    }

    private void ComeDown()
    {
        _guard!.OnCompleted.Remove(Await);
        IsComing = !Cave.IsUnlocked;
        if (!IsComing)
            return;

        StepAside();
        Stone.GameObject.Active = Shaft.Active = true;
        Stone.LocalPosition = new(0, FallHeight, 0);
        Stone.LocalMoveTo(Vector3.Zero, SecondsDown).SetEase(Ease.InQuad).OnComplete(Land);
        Moment.Show();
        HoldNextPrize();
        OnCame.Raise();
        OnFree.Raise();
    }

    private void HoldNextPrize()
    {
        IsComing = true;
        _look?.Stop();
        _look = Later(Moment.Duration + SecondsToLeave, () => IsComing = false);
    }

    /// <summary>Moves it away from beaten enemies that would hide it.</summary>
    private void StepAside()
    {
        const float Room = 5;

        foreach (var enemy in Game.Current.Scenes.FindAll<Enemy>())
        {
            if (enemy.CurrentState != Enemy.State.Dead)
                continue;
            var (feet, head, place) = (
                enemy.Transform.Position,
                enemy.Animator.Bone(J.Head).Position,
                Transform.Position
            );
            if (MathF.Min(Vectors.FlatDistance(feet, place), Vectors.FlatDistance(head, place)) > Room)
                continue;

            var (west, east) = (MathF.Min(feet.X, head.X) - Room, MathF.Max(feet.X, head.X) + Room);
            var beside = place with { X = place.X - west < east - place.X ? west : east };
            Game.Current.Navigation.Walk(place, beside, out place);
            Transform.Position = place;
        }
    }

    private void Land()
    {
        Glory.Play();
        CameraRig.Main?.Shake(Thump, .4f);
        _reach.Enabled = true;
    }

    /// <param name="hero">The player's place on the ground, seen from where it lay.</param>
    private void HoldUp(Vector3 hero)
    {
        Shaft.Active = false;
        Glory.Play();
        // The stone turns its sign towards the camera.
        var body = Stone.GameObject.GetInChildren<Hovering>()!;
        body.Speed = 0;
        new Sequence()
            .Append(Stone.LocalMoveTo(hero + Aloft, SecondsUp).SetEase(Ease.OutBack))
            .Join(Stone.ScaleTo(LargerAloft, SecondsUp))
            .Join(body.Transform.RotateTo(Vector3.Zero, SecondsUp))
            .AppendCallback(HoldBreath)
            .AppendInterval(SecondsAloft)
            .Append(Stone.LocalMoveTo(hero + Vector3.UnitY, SecondsIntoPack).SetEase(Ease.InQuad))
            .Join(Stone.ScaleTo(0, SecondsIntoPack).SetEase(Ease.InQuad))
            .AppendCallback(() =>
            {
                Stone.GameObject.Active = false;
                // Shown earlier, the notice would hide what he holds up.
                FloorNotice.Instance?.Show(Cave);
            });
    }
}
