/*
 * Moves a fireball along a curve by elapsed time and strikes the enemies where it lands. OnCast
 * fixes the start and the duration, then OnFrame adds up the time and lets Fly place the ball.
 * Fireball.Active is also the state: OnFrame does nothing while it is off, so each cast strikes
 * once.
 */
namespace Torvik.Skills;

/// <summary>Flies in a high bow from the player to where it stands, and bursts there.</summary>
public sealed class AbilityFireballProjectile : Ability
{
    private const float HandHeight = 3;
    private const float Lean = 15;
    private const float Splash = 1.9f;

    private Vector3 _start;
    private float _duration;
    private float _elapsedTime;

    /// <summary>What flies.</summary>
    public required GameObject Fireball { get; init; }

    /// <summary>Over the ground, in world units a second.</summary>
    public float Speed { get; set; } = 14;

    public Signal OnExploded { get; } = [];

    protected override void OnCast()
    {
        _start = Cast.Player.Transform.Position + Vector3.UnitY * HandHeight;
        // The height of the bow doesn't count: 7 units over the ground at speed 14 take .5
        // seconds.
        _duration = Vectors.FlatDistance(_start, Transform.Position) / Speed;
        _elapsedTime = 0;
        Fireball.Active = true;
        Fly();
    }

    protected override void OnFrame()
    {
        if (!Fireball.Active)
            return;

        _elapsedTime += Time.Delta;
        if (_elapsedTime < _duration)
        {
            Fly();
            return;
        }
        Fireball.Active = false;
        Cast.StrikeEnemies(Transform.Position, Splash, Cast.Level.Power);
        OnExploded.Raise();
    }

    private void Fly()
    {
        var place = FindPlace(_elapsedTime);
        // The ball looks towards its place one frame later; if both are the same, there is no
        // direction and it keeps its rotation.
        var way = FindPlace(_elapsedTime + Time.Delta) - place;
        Fireball.Transform.Position = place;
        if (way != default)
            Fireball.Transform.Rotation = Angles.Look(way);
    }

    private Vector3 FindPlace(float time)
    {
        var end = Transform.Position;
        var lean = Vector3.Lerp(_start, end, .5f) + Vector3.UnitY * Lean;
        // A target right below the start gives a duration of 0, and dividing by it would give no
        // valid place.
        return _duration > 0 ? Vectors.CubicBezier(_start, lean, end, time / _duration) : end;
    }
}
