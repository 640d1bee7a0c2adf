/*
 * Drops a body onto the spot where the object stands and strikes the enemies round it on landing.
 * OnCast resets the time, and OnFrame advances it and has Move derive the whole picture from it.
 * Body.Active is the state that lets OnFrame run, and it goes off before the strike, so a cast
 * hits once.
 */
namespace Torvik.Skills;

/// <summary>Falls down at its place, and hits everybody there.</summary>
public sealed class MeteorProjectile : Ability
{
    private const float Height = 12;
    private const float SecondsOfFall = .5f;
    private const float Splash = 1.9f;

    private float _passed;

    /// <summary>The object that falls.</summary>
    public required GameObject Body { get; init; }

    /// <summary>A mark on the ground until it lands.</summary>
    public required GameObject Mark { get; init; }

    public Signal OnHit { get; } = [];

    protected override void OnCast()
    {
        _passed = 0;
        (Body.Active, Mark.Active) = (true, true);
        // This puts the body at the top at once, as a reused object still has the pose of its last
        // landing.
        Move();
    }

    protected override void OnFrame()
    {
        if (!Body.Active)
            return;

        _passed += Time.Delta;
        Move();
        if (_passed < SecondsOfFall)
            return;

        (Body.Active, Mark.Active) = (false, false);
        Cast.StrikeEnemies(Transform.Position, Splash, Cast.Level.Power);
        Cast.ShakeCamera(1, .15f);
        OnHit.Raise();
    }

    private void Move()
    {
        var share = Math.Min(_passed / SecondsOfFall, 1);
        // The square makes the fall speed up: after half the time it is still at 9 of 12 units.
        Body.Transform.LocalPosition = new(0, Height * (1 - share * share), 0);
        Body.Transform.LocalAngles = new(0, 0, 150 * share);
        // The mark grows from .76 to 1.9, the radius of the strike, just as the body lands.
        Mark.Transform.LocalScale = new(Splash * (.4f + .6f * share));
    }
}
