using Oskel;
using Torvik.Combat;
using Torvik.Economy;
using Torvik.Hero.Attacks;

namespace Torvik.Hero.Presence;

/// <summary>
/// Makes the player feel a blow of his pickaxe. The tool whistles, draws a band of light and bites into the rock for a
/// moment. The spot flashes, sparks and rings, and the picture jolts.
/// </summary>
public sealed class PlayerBlowFeel : Component
{
    private const float RockFront = .75f;
    private const float BlowHeight = 1.05f;
    private const float FlashSeconds = .14f;

    /// <summary>
    /// Seconds after which a swing is over in any case: a blow that is broken off never reports its end.
    /// </summary>
    private const float LongestSwing = .8f;

    /// <summary>
    /// Added to the direction of sparks. They leap up as far as they leap back, so that the player sees them over his
    /// own head.
    /// </summary>
    private static readonly Vector3 SparksUpwards = new(0, .9f, 0);

    /// <summary>The level of the pickaxe from which on blows are heaviest, and how heavy they are then.</summary>
    private const float HeaviestLevel = 13;
    private const int HeaviestSparks = 30;
    private const float HeaviestDepth = 5;

    /// <summary>How much stronger the first blow with a better pickaxe is than others.</summary>
    private const int ProudSparks = 70;
    private const float ProudForce = 2;
    private const float ProudDepth = 7;

    /// <summary>
    /// The shortest time between two flashes. Blows in a frenzy and levels that are bought come faster, but more than
    /// three flashes a second hurt some eyes.
    /// </summary>
    private const float SecondsBetweenFlashes = .334f;

    /// <summary>
    /// The notes of blows on the same rock, in half steps. Each rings higher, so that the player hears when the rock
    /// gives way.
    /// </summary>
    private static readonly int[] HalfSteps = [0, 2, 4, 5, 7, 9, 11, 12];

    private PlayerMining _mining = null!;
    private PlayerCombat _combat = null!;
    private StreamerConfiguration _tune = null!;
    private IMineable? _rock;
    private int _blows;
    private PlayerAnimator? _animator;
    private double _swingEnds;
    private float _flashLeft;
    private float _flashIntensity;
    private Color _trailColor;
    private float _flashTop;
    private float _weight;
    private int _level;
    private bool _isProud;
    private double _lastFlash;

    /// <summary>Sparks, with dust and a light, that are moved to the spot that is hit.</summary>
    public required ParticleSystem Sparks { get; set; }

    public required PointLight Flash { get; set; }
    public required Trail Trail { get; set; }
    public required OskelSoundSourceCompatibilityWrapper Whoosh { get; set; }
    public required OskelSoundSourceCompatibilityWrapper Clank { get; set; }

    /// <summary>
    /// The colours of the band that a tool draws through the air, one for each milestone of its upgrade.
    /// </summary>
    public IReadOnlyList<Color> FinerBands { get; init; } = [];

    /// <summary>Seconds for which the tool stays in the rock.</summary>
    public float Bite { get; set; } = .07f;

    public float ShakeStrength { get; set; } = .55f;

    /// <summary>The feel of the weapon in the hand; null while that is the pickaxe.</summary>
    [Runtime]
    public WeaponFeel? Weapon { get; set; }

    /// <summary>Called by the clips when the tool starts down.</summary>
    public void SwingBegins()
    {
        Trail.IsDrawing = true;
        _swingEnds = Time.Now + LongestSwing;
        Trail.Color = Weapon is null
            ? Refine(_trailColor, _mining.UpgradeHolder)
            : Refine(Weapon.TrailColor, _combat.UpgradeHolder);
        if (Weapon is { } weapon)
            weapon.Swing();
        else
            Whoosh.PlaySound();
    }

    /// <summary>Called by the clips when the tool has come to rest.</summary>
    public void SwingEnds() => Trail.IsDrawing = false;

    protected override void OnCreate()
    {
        _mining = Need<PlayerMining>();
        _combat = Need<PlayerCombat>();
        _animator = Get<PlayerAnimator>();
        _tune = Tune;
        _flashIntensity = Flash.Intensity;
        _trailColor = Trail.Color;
        Flash.Enabled = false;
        Trail.IsDrawing = false;
    }

    protected override void OnEnable()
    {
        _level = _mining.UpgradeHolder.Level;
        _mining.Struck += Strike;
        _mining.UpgradeHolder.LevelChanged += Admire;
    }

    protected override void OnDisable()
    {
        _mining.Struck -= Strike;
        _mining.UpgradeHolder.LevelChanged -= Admire;
    }

    protected override void OnFrame()
    {
        if (Trail.IsDrawing && Time.Now > _swingEnds)
            SwingEnds();
        if (!Flash.Enabled)
            return;

        _flashLeft -= Time.Delta;
        Flash.Intensity = _flashTop * Math.Max(0, _flashLeft / FlashSeconds);
        Flash.Enabled = _flashLeft > 0;
    }

    private Color Refine(Color usual, PlayerUpgradeNodeHolder upgrade) =>
        Math.Min(upgrade.Node.MilestoneIndex, FinerBands.Count) is > 0 and var milestone
            ? FinerBands[milestone - 1].WithAlpha(usual.A)
            : usual;

    /// <summary>Lets a better pickaxe flash in the hand, and makes its first blow a greater one.</summary>
    private void Admire()
    {
        var isBetter = _mining.UpgradeHolder.Level > _level;
        _level = _mining.UpgradeHolder.Level;
        if (!isBetter)
            return;

        _isProud = true;
        Sparks.Transform.Position = Trail.Transform.Position;
        Sparks.Play();
        Light(ProudForce);
    }

    private void Light(float force)
    {
        if (Time.RealNow - _lastFlash < SecondsBetweenFlashes)
            return;

        _lastFlash = Time.RealNow;
        _flashLeft = FlashSeconds * force;
        _flashTop = _flashIntensity * force;
        Flash.Enabled = true;
    }

    private void Strike(IMineable rock)
    {
        PlaceSpot(rock.GameObject.Transform.Position);
        _weight = Math.Clamp((_mining.UpgradeHolder.Level - 1) / (HeaviestLevel - 1), 0, 1);
        var force = _isProud ? ProudForce : 1;
        Sparks.Emit((int)(_weight * HeaviestSparks) + (_isProud ? ProudSparks : 0));
        Light(force + _weight * .5f);
        _blows = rock == _rock ? _blows + 1 : 0;
        _rock = rock;
        Clank.PlaySound(_tune);
        _animator?.Hold(Bite);
        if (!this.IsOfFellow)
            CameraRig.Main?.Shake(ShakeStrength * (force + _weight), .16f + _weight * .08f);
        _isProud = false;
    }

    private void Tune(ISoundStreamer streamer)
    {
        var height =
            HalfSteps[Math.Min(_blows, HalfSteps.Length - 1)] - _weight * HeaviestDepth - (_isProud ? ProudDepth : 0);
        streamer.Settings.Pitch *= MathF.Pow(2, height / 12);
    }

    private void PlaceSpot(Vector3 rock)
    {
        var way = (rock - Transform.Position).Flat();
        var reach = Math.Max(way.Length() - RockFront, RockFront);
        Sparks.Transform.Position = Transform.Position + way.Normalized() * reach + new Vector3(0, BlowHeight, 0);
        if (way != default)
            Sparks.Transform.Rotation = Angles.Look(SparksUpwards - way.Normalized());
    }
}
