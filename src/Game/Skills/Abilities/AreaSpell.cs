namespace Torvik.Skills;

/// <summary>
/// A wave through the floor that hits the rocks and enemies that it passes. A second, weaker wave is only shown.
/// </summary>
public sealed class AreaSpell : Ability
{
    private const float WaveSpeed = 15;
    private const float SecondsToAnswer = .45f;
    private const float Push = 8;

    private float _radius;

    /// <summary>The wave that is seen, which grows; it was made for a radius of 1.</summary>
    public required GameObject Wave { get; init; }

    public Signal OnAnswer { get; } = [];

    protected override void OnCast()
    {
        Spread();
        Cast.ShakeCamera(3, .3f);
        Run(Cast.StrikeEnemies(Transform.Position, Cast.Level.AbilityRange, power: .5f, Push, WaveSpeed));
        Run(Cast.StrikeRocks(Transform.Position, Cast.Level.AbilityRange, WaveSpeed));
        Later(SecondsToAnswer, Answer);
    }

    protected override void OnDisable() => CancelCalls();

    protected override void OnFrame()
    {
        if (!Wave.Active)
            return;

        _radius += WaveSpeed * Time.Delta;
        Wave.Transform.LocalScale = new(_radius);
        Wave.Active = _radius < Cast.Level.AbilityRange;
    }

    private void Spread()
    {
        _radius = .6f;
        Wave.Transform.LocalScale = new(_radius);
        Wave.Active = true;
    }

    private void Answer()
    {
        Spread();
        Cast.ShakeCamera(1.5f, .3f);
        OnAnswer.Raise();
    }
}
