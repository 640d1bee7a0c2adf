using Torvik.Combat;

namespace Torvik.Skills;

/// <summary>A fireball that flies in a high arc from the player to the place of its object, and bursts there.</summary>
public sealed class AbilityFireballProjectile : Ability
{
    private const float HandHeight = 3;
    private const float Lean = 15;
    private const float Splash = 1.9f;

    private FlightArc _arc;
    private float _elapsedTime;

    /// <summary>The object that flies.</summary>
    public required GameObject Fireball { get; init; }

    /// <summary>The speed over the ground in world units a second.</summary>
    public float Speed { get; set; } = 14;

    public Signal OnExploded { get; } = [];

    protected override void OnCast()
    {
        var hand = Cast.Player.Transform.Position + Vector3.UnitY * HandHeight;
        _arc = new FlightArc(hand, Transform.Position, Speed, Lean);
        _elapsedTime = 0;
        Fireball.Active = true;
        Fly();
    }

    protected override void OnFrame()
    {
        if (!Fireball.Active)
            return;

        _elapsedTime += Time.Delta;
        if (_elapsedTime < _arc.Duration)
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
        var place = _arc.At(_elapsedTime);
        var way = _arc.At(_elapsedTime + Time.Delta) - place;
        Fireball.Transform.Position = place;
        if (way != default)
            Fireball.Transform.Rotation = Angles.Look(way);
    }
}
