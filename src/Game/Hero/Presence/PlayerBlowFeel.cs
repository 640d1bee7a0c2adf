using Oskel;
using Torvik.Combat;
using Torvik.Hero.Attacks;

namespace Torvik.Hero.Presence;

/// <summary>
/// Lets a blow of the pickaxe be felt: the tool draws a band of light and whistles, bites into the rock for a moment, and
/// the spot flashes, sparks and rings while the picture jolts.
/// </summary>
public sealed class PlayerBlowFeel : Component
{
    private const float RockFront = .75f;
    private const float BlowHeight = 1.05f;
    private const float FlashSeconds = .2f;

    /// <summary>Each blow on the same rock rings higher, so one hears it give way.</summary>
    private static readonly int[] HalfSteps = [0, 2, 4, 5, 7, 9, 11, 12];

    private PlayerMining _mining = null!;
    private StreamerConfiguration _tune = null!;
    private IMineable? _rock;
    private int _blows;
    private PlayerAnimator? _animator;
    private float _flashLeft;
    private float _flashIntensity;

    /// <summary>Moved to the spot that is hit; holds sparks, dust and light.</summary>
    public required Transform Spot { get; set; }

    public required PointLight Flash { get; set; }
    public required Trail Trail { get; set; }
    public required OskelSoundSourceCompatibilityWrapper Whoosh { get; set; }
    public required OskelSoundSourceCompatibilityWrapper Clank { get; set; }

    /// <summary>Seconds for which the tool stays in the rock.</summary>
    public float Bite { get; set; } = .07f;

    public float ShakeStrength { get; set; } = .55f;

    /// <summary>Called by the clips when the tool starts down.</summary>
    public void SwingBegins()
    {
        Trail.IsDrawing = true;
        Whoosh.PlaySound();
    }

    /// <summary>Called by the clips when the tool has come to rest.</summary>
    public void SwingEnds() => Trail.IsDrawing = false;

    protected override void OnCreate()
    {
        _mining = Need<PlayerMining>();
        _animator = Get<PlayerAnimator>();
        _tune = Tune;
        _flashIntensity = Flash.Intensity;
        Flash.Enabled = false;
        Trail.IsDrawing = false;
    }

    protected override void OnEnable() => _mining.Struck += Strike;

    protected override void OnDisable() => _mining.Struck -= Strike;

    protected override void OnFrame()
    {
        if (!Flash.Enabled)
            return;

        _flashLeft -= Time.Delta;
        Flash.Intensity = _flashIntensity * Math.Max(0, _flashLeft / FlashSeconds);
        Flash.Enabled = _flashLeft > 0;
    }

    private void Strike(IMineable rock)
    {
        PlaceSpot(rock.GameObject.Transform.Position);
        _flashLeft = FlashSeconds;
        Flash.Enabled = true;
        _blows = rock == _rock ? _blows + 1 : 0;
        _rock = rock;
        Clank.PlaySound(_tune);
        _animator?.Hold(Bite);
        CameraRig.Main?.Shake(ShakeStrength, .16f);
    }

    private void Tune(ISoundStreamer streamer) =>
        streamer.Settings.Pitch *= MathF.Pow(2, HalfSteps[Math.Min(_blows, HalfSteps.Length - 1)] / 12f);

    private void PlaceSpot(Vector3 rock)
    {
        var way = (rock - Transform.Position).Flat();
        var reach = Math.Max(way.Length() - RockFront, RockFront);
        Spot.Position = Transform.Position + way.Normalized() * reach + new Vector3(0, BlowHeight, 0);
        if (way != default)
            Spot.Rotation = Angles.Look(-way);
    }
}
