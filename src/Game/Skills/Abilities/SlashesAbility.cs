namespace Torvik.Skills;

/// <summary>Strokes all round the player, who can walk on during them.</summary>
public sealed class SlashesAbility : Ability
{
    private const float SpawnInterval = .3f;
    private const float Push = 5;

    private float _turn;

    /// <summary>The strokes that are seen. They turn once with each stroke, and were made for a radius of 1.</summary>
    public required GameObject Body { get; init; }

    public Signal OnStroke { get; } = [];

    protected override void OnCast()
    {
        _turn = 0;
        Body.Active = true;
        Body.Transform.LocalScale = new(Cast.Level.AbilityRange);
        Run(Strike(Cast));
    }

    protected override void OnFrame()
    {
        if (!Body.Active)
            return;

        Transform.Position = Cast.Player.Transform.Position;
        _turn += 360 * Time.Delta / SpawnInterval;
        Body.Transform.LocalAngles = new(0, _turn, 0);
    }

    private IEnumerator<Wait> Strike(SkillCast cast)
    {
        for (var i = 0; i < cast.Level.Count; i++)
        {
            OnStroke.Raise();
            cast.ForgetWhomItMet();
            var place = cast.Player.Transform.Position;
            cast.StrikeRocks(place, cast.Level.AbilityRange);
            cast.StrikeEnemies(place, cast.Level.AbilityRange, cast.Level.Power, Push);
            yield return Wait.Seconds(SpawnInterval);
        }
        Body.Active = false;
    }
}
