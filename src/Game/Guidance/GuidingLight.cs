using Torvik.Enemies.Zones;
using Torvik.Hero;
using Torvik.StandingStill;
using Torvik.Ui;

namespace Torvik.Guidance;

/// <summary>
/// Flies ahead of a new player to his next <see cref="Goal"/>, without a word. A player who knows the town sees it only
/// after he has stood about for a while.
/// </summary>
public sealed class GuidingLight : Component
{
    private const float SecondsBetweenSearches = .4f;
    private const float Reach = 200;
    private const float Height = 2.7f;

    /// <summary>World units: as far as the middle of a group of rocks is from its edge.</summary>
    private const float Working = 10;

    /// <summary>Seconds. A player who goes from one rock to the next has not stopped working.</summary>
    private const float Breather = 3;

    /// <summary>World units: the size of a place on which to stand.</summary>
    private const float Standing = 1.7f;

    /// <summary>World units. If the light is farther away than this, the player was carried to another place.</summary>
    private const float Lost = 26;

    /// <summary>
    /// World units round the place of a defeat: the light doesn't lead a player there again with the same weapon.
    /// </summary>
    private const float Sore = 25;

    private const float SecondsToFade = .3f;

    private readonly NavPath _path = new() { EndsAtObstacles = true };
    private readonly Func<Goal, bool> _isTooHard;
    private (Halo Halo, float Brightness)[] _halos = [];
    private (Vector3 Place, int Weapon)? _defeat;
    private Goal? _goal;
    private Vector3 _place;
    private float _untilSearch;
    private float _idle;
    private float _work;
    private bool _isLeading;
    private float _glow;

    public GuidingLight() => _isTooHard = IsTooHard;

    /// <summary>The light itself, whose halos come and go softly.</summary>
    public required GameObject Body { get; init; }

    /// <summary>Sparks that it leaves on its way.</summary>
    public ParticleSystem? Sparks { get; init; }

    /// <summary>Whether the player doesn't know the way yet.</summary>
    public required Func<bool> LeadsAtOnce { get; init; }

    /// <summary>Seconds for which a player who knows the way may stand about.</summary>
    public float Patience { get; set; } = 8;

    /// <summary>World units from which on the player sees the goal itself.</summary>
    public float ArrivalDistance { get; set; } = 3.2f;

    /// <summary>
    /// How far ahead of the player it flies, at least and at most. It comes back to him, but never so near that it
    /// dazzles him, and sets out again.
    /// </summary>
    public Between Lead { get; set; } = (4.6f, 8.5f);

    /// <summary>Seconds of one such flight there and back.</summary>
    public float Period { get; set; } = 2.6f;

    public float Quickness { get; set; } = 4.5f;

    protected override void OnCreate()
    {
        _halos = [.. Body.GetAllInChildren<Halo>(inactive: true).Select(static halo => (halo, halo.Brightness))];
        Body.Active = false;
    }

    protected override void OnFrame()
    {
        if (PlayerFacade.Instance is not { } player)
            return;

        var place = player.Transform.Position;
        _idle = IsIdle(player) ? _idle + Time.Delta : 0;
        _work = player.IsAttacking && Flat(_place - place) < Working ? Breather : _work - Time.Delta;
        if (player is { Health.IsDead: true, IsInCombatZone: true })
            _defeat = (place, player.WeaponUpgrade.Level);
        _untilSearch -= Time.Delta;
        if (_untilSearch <= 0)
            Search(place);
        var isFree = !IsOccupied && player is { IsAbsorbed: false, Control.IsLocked: false };
        var isShown = _goal.Exists() && _isLeading && isFree && !HasArrived(player);
        if (isShown)
            Fly(place);
        else
            Sparks?.Stop();
        Glow(Numbers.MoveTowards(_glow, isShown ? 1 : 0, Time.RealDelta / SecondsToFade));
    }

    private void Glow(float share)
    {
        _glow = share;
        Body.Active = share > 0;
        foreach (var (halo, brightness) in _halos)
            halo.Brightness = brightness * share;
    }

    /// <summary>
    /// True if the light would disturb: it must not burn between the player and somebody to whom he talks, nor in front
    /// of clothes that he tries on. A player who has closed that screen, or stands in a ring without one, may wonder
    /// where to go.
    /// </summary>
    private static bool IsOccupied =>
        ButtonFocus.HoldsPlayer
        || PlayerUiTriggerInteractor.Instance
            is { CurrentState: PlayerUiTriggerInteractor.State.Selected, IsInSight: false };

    /// <summary>
    /// Whether the player has arrived. Over him, or over the rocks that he digs, the light would only dazzle.
    /// </summary>
    private bool HasArrived(PlayerFacade player) =>
        Flat(_place - player.Transform.Position) < (_work > 0 ? Working : Standing);

    private static bool IsIdle(PlayerFacade player) =>
        player is { IsMoving: false, IsAttacking: false, IsRocksNear: false, Control.IsLocked: false } && !IsOccupied;

    private void Search(Vector3 from)
    {
        _untilSearch = SecondsBetweenSearches;
        var leads = LeadsAtOnce() || _idle > Patience;
        if (!leads && !_isLeading)
        {
            // The search through a large cave takes long, and its result wouldn't be shown.
            _goal = null;
            return;
        }
        var goal = Goal.Next(from, Reach, _goal, _isTooHard);
        if (!ReferenceEquals(goal, _goal))
        {
            _goal = goal;
            _isLeading = false;
            _work = 0;
        }
        _isLeading |= leads;
        if (goal is null || !_isLeading)
            return;

        _place = goal.Place;
        Game.Current.Navigation.FindPath(from, _place, _path);
    }

    /// <summary>
    /// Whether the player was beaten near a goal and has no better weapon yet. It counts until he wins the fight after
    /// all: then its prize is there.
    /// </summary>
    private bool IsTooHard(Goal goal) =>
        _defeat is var (place, weapon)
        && PlayerFacade.Instance!.WeaponUpgrade.Level <= weapon
        && Flat(goal.Place - place) < Sore
        && CombatZone.At(place) is not { IsCompleted: true };

    private void Fly(Vector3 player)
    {
        if (!Body.Active || Vector3.Distance(Transform.Position, player) > Lost)
        {
            Transform.Position = player + new Vector3(0, Height, 0);
            _glow = 0;
            Sparks?.Stop();
        }
        if (Sparks is { IsPlaying: false })
            Sparks.Play();
        var wave = .5f - .5f * MathF.Cos((float)(Time.Now % Period / Period) * MathF.Tau);
        var bob = .25f * MathF.Sin((float)(Time.Now % 1.3 / 1.3) * MathF.Tau);
        var wanted = Ahead(player, Lead.At(wave)) + new Vector3(0, Height + bob, 0);
        Transform.Position = Vector3.Lerp(Transform.Position, wanted, 1 - MathF.Exp(-Quickness * Time.Delta));
    }

    /// <summary>The place on the player's way that is this far ahead of him.</summary>
    private Vector3 Ahead(Vector3 from, float distance)
    {
        if (Flat(_place - from) < ArrivalDistance)
            return _place;

        var corners = _path.Corners;
        for (var index = 1; index < corners.Count; index++)
        {
            var step = Vector3.Distance(from, corners[index]);
            if (step >= distance)
                return Vector3.Lerp(from, corners[index], distance / step);
            distance -= step;
            from = corners[index];
        }
        var rest = Vector3.Distance(from, _place);
        return rest > distance ? Vector3.Lerp(from, _place, distance / rest) : _place;
    }

    private static float Flat(Vector3 way) => way.AsXZ().Length();
}
