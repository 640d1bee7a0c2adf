using Torvik.Combat;
using Torvik.Enemies.Attacks;
using Torvik.Enemies.Highlighting;
using Torvik.Enemies.Targets;
using Torvik.Hero;

namespace Torvik.Enemies.Specials;

/// <summary>
/// One thing that a boss does, from its warning to its last breath. <see cref="RoutineTask.Perform"/> describes it step
/// by step, with the methods of this class. The numbers of the attack say when it may come; otherwise it fails, and
/// another one can follow.
/// </summary>
public abstract class SpecialAttack : RoutineTask, IEnemyAction
{
    private const float DegreesPerSecond = 420;
    private const float Fade = .12f;
    private const float SecondsOfAfterglow = 1;

    /// <summary>
    /// Seconds for which a target is spared after a hit. One hit of a boss is hard enough, and a player who sees stars
    /// can't step aside of the next one.
    /// </summary>
    private const float SecondsOfMercy = .6f;

    /// <summary>The part of each warning that a boss saves with every third of its health that it loses.</summary>
    private const float Haste = .09f;

    /// <summary>The part of a warning in which it still aims. After that, players who step aside are safe.</summary>
    private const float AimPart = .5f;

    /// <summary>The part of a movement, up to its blow, that is quick however long the warning is.</summary>
    private const float SnapPart = .35f;

    /// <summary>
    /// The part of a further blow's warning in which the player still sees how the last one has landed.
    /// </summary>
    private const float SightPart = .2f;

    /// <summary>How fast a movement that goes round and round is at the end of its warning.</summary>
    private const float WhirlSpeed = 1.8f;

    /// <summary>
    /// The distance from the end of its way, in world units, at which an object that another game moves counts as
    /// there.
    /// </summary>
    private const float Arrival = 1;

    /// <summary>
    /// Seconds for which an object that another game moves may stand still, before it sets off and on its way, while no
    /// news of it comes.
    /// </summary>
    private const float LongestStart = .5f;
    private const float LongestHalt = .15f;

    private readonly List<AttackField> _fields = [];
    private EmissionHighlighter? _highlighter;
    private ColorizedEmissionHighlighter? _line;
    private Patience? _patience;
    private bool _isOfBoss;
    private double _readyAt;
    private double _flowsAt;
    private bool _hasBegun;
    private bool _hasSucceeded;
    private Random? _dice;
    private Vector3 _missileSize;

    /// <summary>How often this attack is chosen, compared with others.</summary>
    public float Weight { get; set; } = 1;

    /// <summary>The attack only comes while a target is this near.</summary>
    public float Within { get; set; } = float.PositiveInfinity;

    /// <summary>The attack only comes while the boss is after such a target; null is any.</summary>
    public AggressorType? Against { get; set; }

    /// <summary>The attack only comes when this part of the boss's health or less is left, from 0 to 1.</summary>
    public float HealthBelow { get; set; } = 1;

    /// <summary>
    /// The attack only comes as long as more than this part of it is left. After that a worse one takes its place.
    /// </summary>
    public float HealthAbove { get; set; }

    /// <summary>
    /// The attack only comes once the boss's <see cref="Patience"/> has been tried: this part of its health (0 to 1)
    /// was taken quickly, or a player has been near for this many seconds. 0 asks for neither.
    /// </summary>
    public float WhenHurt { get; set; }

    /// <inheritdoc cref="WhenHurt"/>
    public float WhenCrowded { get; set; }

    /// <summary>Seconds until the attack can come again; infinity for once in a life.</summary>
    public float Cooldown { get; set; }

    /// <summary>The damage of its blow, as a multiple of the boss's damage.</summary>
    public float Damage { get; set; } = 1;

    /// <summary>
    /// The same for damage that is a part of the target's health; null is like its <see cref="Damage"/>.
    /// </summary>
    public float? PercentDamage { get; set; }

    /// <summary>How hard it pushes, in world units a second.</summary>
    public float KnockBack { get; set; }

    /// <inheritdoc cref="HitInfo.Stun"/>
    public float Stun { get; set; }

    /// <summary>The effect that is put on everybody whom its marks strike.</summary>
    public EffectInfo? Effect { get; set; }

    /// <summary>True if the boss doesn't turn, for example because it sits.</summary>
    public bool IsFixed { get; set; }

    /// <summary>True if nothing hurts the boss before the attack is over.</summary>
    public bool IsInvincible { get; set; }

    /// <summary>True if its marks can't be seen: the player has to know the movement.</summary>
    public bool IsUnannounced { get; set; }

    /// <summary>Stars round the head of a boss that reels after the attack. Staff have some already.</summary>
    public ParticleSystem? Stars { get; init; }

    /// <summary>
    /// The part of their full size with which its circles and fans begin. They have their full size when they are full.
    /// </summary>
    public float GrowsFrom { get; set; } = 1;

    /// <summary>
    /// The thing that it is about to throw, on an inactive object. It grows in the hand during the warning, and goes
    /// when the warning ends.
    /// </summary>
    public GameObject? Missile { get; set; }

    /// <summary>
    /// Raised when a warning begins. Sounds, particles and shakes go here and into <see cref="OnStrike"/>.
    /// </summary>
    public Signal OnWarning { get; } = [];

    public Signal OnStrike { get; } = [];

    /// <summary>
    /// Raised again and again while something pours, burns or blows, so that it is heard as long as it is seen.
    /// </summary>
    public Signal OnFlow { get; } = [];

    /// <summary>Raised with everybody whom its marks strike.</summary>
    public Signal<GameObject> OnHit { get; } = [];

    /// <summary>Raised when the attack has come to its end, and was not broken off.</summary>
    public Signal OnCompleted { get; } = [];

    public override float Utility => Weight;

    /// <summary>True if the attack holds people more than it hurts them. Its marks show that.</summary>
    protected virtual bool IsHold => false;

    /// <summary>
    /// True if the attack does something that only works with a player, and not with a building, for example.
    /// </summary>
    protected virtual bool NeedsPlayer => false;

    /// <summary>True if the attack hurts a little, again and again, for as long as the player stays in it.</summary>
    protected virtual bool IsSteady => false;

    /// <summary>Whether the attack can come now. This is also asked before it has ever come.</summary>
    protected virtual bool IsReady => true;

    protected Enemy Self { get; private set; } = null!;

    /// <summary>True once the game that decides has reported the end.</summary>
    protected bool HasEndedThere { get; private set; }

    /// <summary>The target that the boss had when the attack began.</summary>
    protected Transform Target { get; private set; } = null!;

    /// <summary>
    /// Where the target stood then, the same in all games. The target's own game is ahead of the one that decides.
    /// </summary>
    protected Vector3 FirstAim { get; private set; }

    protected HitInfo Hit =>
        new()
        {
            Amount = (int)MathF.Round(Self.Damage * Damage),
            PercentAmount = Self.PercentageDamage * (PercentDamage ?? Damage),
            Source = GameObject,
            KnockBack = KnockBack,
            Stun = Stun,
            Mercy = Stun > 0 || _isOfBoss && !IsSteady ? Stun + SecondsOfMercy : 0,
            IsForShow = !Self.IsDecidedHere,
            IsOfStaff = true,
        };

    private float Pace => _isOfBoss ? 1 - Haste * MathF.Min(2, MathF.Floor(3 - 3 * Self.Health.Percent)) : 1;

    /// <param name="self">The boss that would do it: the attack may never have begun yet.</param>
    internal bool MayCome(Enemy self) =>
        self.Distance <= Within
        && (Against is null || Against == AggroAggressor.Of(self.Target))
        && (!NeedsPlayer || self.Target?.Get<PlayerFacade>() is not null)
        && self.Health.Percent <= HealthBelow
        && self.Health.Percent > HealthAbove
        && (_patience is null || _patience.Lost >= WhenHurt && _patience.Crowded >= WhenCrowded)
        && Time.Now >= _readyAt
        && IsReady;

    /// <summary>Lets the attack come again at once, also for a new life.</summary>
    public void EndCooldown() => _readyAt = 0;

    protected override void OnWake()
    {
        Self = Need<Enemy>();
        Self.StatsApplied += EndCooldown;
        _highlighter = Get<EmissionHighlighter>();
        _line = Get<ColorizedEmissionHighlighter>();
        _patience = Get<Patience>();
        _isOfBoss = Get<IBossIntro>() is not null;
        _missileSize = Missile?.Transform.LocalScale ?? default;
    }

    protected override void OnStart()
    {
        // Where another game decides, the attack only starts when that game has told of it.
        if (Self.IsDecidedHere && !TryDecide())
            return;

        _hasSucceeded = false;
        using var dice = Dice.DrawFrom(_dice);
        base.OnStart();
    }

    protected override TaskResult OnUpdate()
    {
        // In town, the things that it throws would come down in the street.
        if (_hasBegun && Target.GameObject.Get<PlayerFacade>() is { IsInTown: true })
            BreakOff();
        using var dice = Dice.DrawFrom(_dice);
        var result = base.OnUpdate();
        _hasSucceeded = result == TaskResult.Success;
        // An attack may make the boss vulnerable on its way, when the boss comes back from somewhere.
        if (IsInvincible && _hasBegun)
            Self.Health.SetInvincibility(true);
        return result;
    }

    protected override void OnEnd()
    {
        base.OnEnd();
        Self.Animator.Speed = 1;
        _highlighter?.Dim();
        Missile?.Active = false;
        foreach (var field in _fields)
            field.HideFor(this);
        _fields.Clear();
        if (!_hasBegun)
            return;

        _hasBegun = false;
        _line?.ToDefaultColor(SecondsOfAfterglow);
        if (IsInvincible)
            Self.Health.SetInvincibility(false);
        _readyAt = Time.Now + Cooldown;
        if (!_hasSucceeded)
        {
            Self.Actions.AbortAndRestore(this);
            return;
        }
        Self.Actions.InvokeActionStop(this);
        OnCompleted.Raise();
    }

    void IEnemyAction.OnNetworkStart(Transform? target, Vector3 place, int draw)
    {
        _hasBegun = true;
        HasEndedThere = false;
        _dice = draw == 0 ? null : new Random(draw);
        (Target, FirstAim) = (target!, place);
        Self.Agent.ResetPath();
        if (IsInvincible)
            Self.Health.SetInvincibility(true);
    }

    void IEnemyAction.OnNetworkStop() => HasEndedThere = true;

    /// <summary>
    /// Marks ground in front of the boss that is going to be struck. The mark moves with the boss, and vanishes with
    /// the attack.
    /// </summary>
    /// <param name="angle">Degrees to the right of the boss's front.</param>
    protected AttackField Mark(AttackShape shape, float angle = 0) =>
        Keep(AttackField.Show(this, shape, Transform.Position, Transform, angle));

    /// <summary>The same for ground below something that moves by itself.</summary>
    protected AttackField MarkUnder(Transform thing, AttackShape shape) =>
        Keep(AttackField.Show(this, shape, thing.Position, thing));

    /// <summary>The same for ground elsewhere.</summary>
    /// <param name="turn">The direction of a lane or a fan.</param>
    protected AttackField MarkAt(Vector3 place, AttackShape shape, Quaternion? turn = null)
    {
        var field = AttackField.Show(this, shape, place);
        field.Transform.Rotation = turn ?? Quaternion.Identity;
        return Keep(field);
    }

    /// <summary>Leads up to a blow: the fields fill until it lands, and the boss aims.</summary>
    /// <param name="movement">A state of the animator; null lets the boss go on with what it does.</param>
    /// <param name="lands">Seconds into the movement; 0 for one that goes round and round.</param>
    /// <param name="seconds">Seconds of the whole warning.</param>
    protected Wait WindUp(string? movement, float lands, float seconds, params AttackField[] fields)
    {
        seconds *= Pace;
        if (movement is null)
            return Wait.For(Warn(seconds, fields));

        // A boss that already whirls goes on from there: from the beginning, a rolling ball would suddenly be the other
        // way up.
        var isAgain = Self.Animator.State == movement;
        var rise = isAgain && lands > 0 ? seconds * SightPart : 0;
        var snap = seconds - lands * SnapPart;
        if (!isAgain)
            Self.Animator.Play(movement, Fade);
        return Wait.For(Warn(seconds, fields, Swing));

        void Swing(float time)
        {
            if (time < seconds * AimPart)
                TurnTo(Target.Position);
            if (lands <= 0)
                Self.Animator.Speed = WhirlSpeed * time / seconds;
            else if (time >= rise)
                Strike(time);
        }

        void Strike(float time)
        {
            if (isAgain)
                Self.Animator.Play(movement, Fade);
            isAgain = false;
            Self.Animator.Speed = time < snap ? lands * (1 - SnapPart) / (snap - rise) : 1;
        }
    }

    /// <summary>
    /// The same with one movement that threatens for as long as it takes, and another one for the blow.
    /// </summary>
    /// <param name="lands">Seconds into the second movement.</param>
    protected Wait WindUp(string threat, string movement, float lands, float seconds, params AttackField[] fields)
    {
        var isStriking = false;
        seconds *= Pace;
        Self.Animator.Play(threat, Fade);
        Self.Animator.Speed = Self.Animator.LengthOf() / (seconds - lands);
        return Wait.For(Warn(seconds, fields, Swing));

        void Swing(float time)
        {
            if (time < seconds * AimPart)
                TurnTo(Target.Position);
            if (isStriking || time < seconds - lands)
                return;

            isStriking = true;
            Self.Animator.Speed = 1;
            Self.Animator.Play(movement, Fade);
        }
    }

    /// <summary>The same, with something else that happens during the warning.</summary>
    /// <param name="movement">A state of the animator, which takes its own time.</param>
    /// <param name="during">Called in each frame with the part of the warning that is over, from 0 to 1.</param>
    protected Wait WindUp(string movement, Action<float> during, float seconds, params AttackField[] fields)
    {
        Self.Animator.Play(movement, Fade);
        return Wait.For(Warn(seconds, fields, Follow));

        void Follow(float time)
        {
            if (time < seconds * AimPart)
                TurnTo(Target.Position);
            during(time / seconds);
        }
    }

    /// <summary>The same for a further blow of the same movement.</summary>
    protected Wait WindUp(float seconds, params AttackField[] fields) => Wait.For(Warn(seconds, fields));

    /// <summary>Moves an object straight to a place. It can be the boss itself.</summary>
    /// <param name="isOver">Ends the way early when it returns true.</param>
    protected Wait Move(Transform what, Vector3 to, float speed, Func<bool>? isOver = null) =>
        Wait.For(what == Transform && !Self.IsDecidedHere ? Watch(to, speed, isOver) : Fly(what, to, speed, isOver));

    /// <summary>Keeps each lane marked for as long as its shot flies.</summary>
    /// <param name="flights">Those that are over are removed.</param>
    protected IEnumerator<Wait> WatchLanes(List<(EnemyShot Shot, AttackField Lane)> flights, float seconds)
    {
        for (var end = Time.Now + seconds; Time.Now < end; )
        {
            foreach (var flight in flights)
                if (!flight.Shot.IsFlying)
                    flight.Lane.HideFor(this);
            flights.RemoveAll(static flight => !flight.Shot.IsFlying);
            yield return Wait.Frame;
        }
    }

    /// <summary>
    /// Holds a player still until the result is disposed. If he faints or is taken elsewhere, the whole attack ends.
    /// </summary>
    protected PlayerHold Hold(PlayerFacade player) => new(player, player.Control, BreakOff);

    /// <summary>The same while the camera looks somewhere else: nobody can hurt the player then.</summary>
    protected PlayerHold Film(PlayerFacade player) => new(player, player.Films, BreakOff);

    /// <summary>The direction of one of several marks, or of one of several things that leave together.</summary>
    /// <param name="angle">
    /// Degrees from the first to the last. With 360, all gaps are the same, also that from the last to the first.
    /// </param>
    /// <returns>Degrees to the right of the boss's front.</returns>
    protected static float AngleOf(int number, int count, float angle) =>
        count < 2 ? 0 : angle * (number / (angle < 360 ? count - 1f : count) - .5f);

    /// <summary>
    /// Raises <see cref="OnFlow"/> now and then. Call it in each frame in which something pours, burns or blows.
    /// </summary>
    protected void Flow()
    {
        const float SecondsBetweenSounds = .45f;

        if (Time.Now < _flowsAt)
            return;
        _flowsAt = Time.Now + SecondsBetweenSounds;
        OnFlow.Raise();
    }

    protected void TurnTo(Vector3 place)
    {
        // A game that moves the boss turns it, too. If this game turned it as well, it would twitch.
        if (IsFixed || !Self.IsDecidedHere)
            return;

        var wanted = Angles.Look((place - Transform.Position).Flat());
        Transform.Rotation = Angles.Towards(Transform.Rotation, wanted, DegreesPerSecond * Time.Delta);
    }

    /// <summary>
    /// Lets the boss pay for its own haste: it sees stars, and hits count double until it has recovered.
    /// </summary>
    /// <param name="movement">A state of the animator.</param>
    protected IEnumerator<Wait> Reel(string movement, float seconds)
    {
        var stars = Stars ?? Get<EnemyStun>()?.Stars;
        Self.Animator.Play(movement, fade: .1f);
        stars?.Play();
        Self.Health.IsExposed = true;
        try
        {
            yield return Wait.Seconds(seconds);
        }
        finally
        {
            Self.Health.IsExposed = false;
            // If a heavy blow has ended it, the stars belong to that.
            if (!Self.IsStunned)
                stars?.Stop();
        }
    }

    private bool TryDecide()
    {
        if (!MayCome(Self) || Self.Target is not { } target)
            return false;

        if (WhenHurt > 0)
            _patience?.Lost = 0;
        if (WhenCrowded > 0)
            _patience?.Crowded = 0;
        // In a match the same things have to happen by chance in every game.
        var seed = Self.Actions.IsSpawned ? Dice.Range(1, int.MaxValue) : 0;
        Self.Actions.InvokeActionStart(this, target.Transform, seed);
        return true;
    }

    /// <summary>
    /// Waits while another game moves the boss, which is seen here a moment later: it sets off, and arrives or stops on
    /// the way.
    /// </summary>
    private IEnumerator<Wait> Watch(Vector3 to, float speed, Func<bool>? isOver)
    {
        var (hasSetOff, still) = (false, 0f);
        while (
            Vectors.FlatDistance(Transform.Position, to) > Arrival
            && still < (hasSetOff ? LongestHalt : LongestStart)
            && isOver?.Invoke() != true
        )
        {
            var before = Transform.Position;
            yield return Wait.Frame;

            var isMoving = Vector3.Distance(before, Transform.Position) > speed * Time.Delta * .1f;
            hasSetOff |= isMoving;
            still = isMoving ? 0 : still + Time.Delta;
        }
    }

    private static IEnumerator<Wait> Fly(Transform what, Vector3 to, float speed, Func<bool>? isOver)
    {
        while (Vectors.FlatDistance(what.Position, to) > .05f && isOver?.Invoke() != true)
        {
            var before = what.Position;
            what.Position = before.MoveTowards(to, speed * Time.Delta);
            yield return Wait.Frame;

            // A boss that walks on the ground may have been stopped by its edge.
            if (Vector3.Distance(before, what.Position) < speed * Time.Delta * .1f)
                break;
        }
    }

    private AttackField Keep(AttackField field)
    {
        field.IsHold = IsHold;
        field.Effect = Effect;
        field.OnHit = OnHit;
        field.GrowsFrom = GrowsFrom;
        if (IsUnannounced)
            field.Conceal();
        _fields.Add(field);
        return field;
    }

    private IEnumerator<Wait> Warn(float seconds, AttackField[] fields, Action<float>? move = null)
    {
        OnWarning.Raise();
        _highlighter?.LightUp(AttackField.ColorOf(IsHold), seconds);
        _line?.Highlight(seconds);
        var start = Time.Now;
        for (var time = 0f; time < seconds; time = (float)(Time.Now - start))
        {
            move?.Invoke(time);
            Grow(time / seconds);
            foreach (var field in fields)
                field.Filled = time / seconds;
            yield return Wait.Frame;
        }
        foreach (var field in fields)
            field.Filled = 1;
        Self.Animator.Speed = 1;
        _highlighter?.Dim();
        Missile?.Active = false;
        OnStrike.Raise();
    }

    private void Grow(float part)
    {
        const float Smallest = .05f;

        Missile?.Active = true;
        Missile?.Transform.LocalScale = _missileSize * MathF.Max(Smallest, part);
    }
}
