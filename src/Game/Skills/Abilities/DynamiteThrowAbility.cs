/*
 * Runs a throw, a fuse and an explosion as one coroutine, Burn, which OnCast starts. FindArea
 * gives the landing place and the radius, and Burn uses the same method, so the dynamite lands
 * where that area says. Body and Mark are switched at each stage, and the strikes come after both
 * are hidden.
 */
namespace Torvik.Skills;

/// <summary>
/// Dynamite that is thrown in front of the player's feet, ticks faster and faster, and breaks the rocks round it.
/// </summary>
public sealed class DynamiteThrowAbility : Ability
{
    private const float Way = 4.5f;
    private const float SecondsOfFlight = .45f;
    private const float FlightHeight = 2.6f;
    private const float Fuse = 1.5f;
    private const float WaveSpeed = 34;
    private const float Push = 11;

    public required GameObject Body { get; init; }

    /// <summary>A mark as wide as the explosion will be; it was made for a radius of 1.</summary>
    public required GameObject Mark { get; init; }

    public Signal OnTick { get; } = [];

    public Signal OnExploded { get; } = [];

    public static SkillArea FindArea(SkillCast cast) => new(cast.FindPlaceAhead(Way), cast.Level.AbilityRange);

    protected override void OnCast()
    {
        (Body.Active, Mark.Active) = (true, false);
        Mark.Transform.LocalScale = new(Cast.Level.AbilityRange);
        Run(Burn(Cast));
    }

    private IEnumerator<Wait> Burn(SkillCast cast)
    {
        var start = Transform.Position;
        // The end is found once, before the flight, so a player who turns or walks on doesn't move
        // it.
        var end = FindArea(cast).Middle;
        for (var passed = 0f; passed < SecondsOfFlight; passed += Time.Delta)
        {
            var share = passed / SecondsOfFlight;
            // The added height is a parabola that is 0 at both ends: at half the way, 4 * .5 * .5
            // is 1, which gives the full 2.6.
            Transform.Position =
                Vector3.Lerp(start, end, share) + Vector3.UnitY * (FlightHeight * 4 * share * (1 - share));
            Body.Transform.LocalAngles = new(360 * share, 0, 0);
            yield return Wait.Frame;
        }
        Transform.Position = end;
        Body.Transform.LocalAngles = default;
        Mark.Active = true;

        // Each wait takes 32 % of the time left and 68 % remains: 1.5, 1.02, .69 and so on. That
        // makes 8 ticks in about 1.43 seconds. The limit of .08 ends a series that would otherwise
        // go on with ever shorter waits.
        for (var left = Fuse; left > .08f; left *= .68f)
        {
            OnTick.Raise();
            // The last ticks follow each other faster than the .12 seconds of shrinking, so the
            // old tween must stop before the size is set anew.
            Tween.KillAll(Body.Transform);
            Body.Transform.LocalScale = new(1.22f);
            Body.Transform.ScaleTo(1, .12f);
            yield return Wait.Seconds(left * .32f);
        }

        (Body.Active, Mark.Active) = (false, false);
        cast.ShakeCamera(4, .45f);
        OnExploded.Raise();
        cast.StrikeEnemies(end, cast.Level.AbilityRange, power: 1, Push);
        yield return Wait.For(cast.StrikeRocks(end, cast.Level.AbilityRange, WaveSpeed));
    }
}
