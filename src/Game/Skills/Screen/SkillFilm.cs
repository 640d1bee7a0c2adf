namespace Torvik.Skills;

/// <summary>A short scene on the stage that is played over and over, in real time.</summary>
public sealed class SkillFilm : Component
{
    private double _start;
    private int _next;

    /// <summary>Seconds after which it begins again.</summary>
    public required float Length { get; init; }

    /// <summary>Called in each frame with the seconds since the beginning.</summary>
    public required Action<float> Move { get; init; }

    /// <summary>Actions at certain moments, in order. The first is at 0 and puts everything back.</summary>
    public required IReadOnlyList<(float At, Action Do)> Moments { get; init; }

    protected override void OnEnable() => (_start, _next) = (Time.RealNow, 0);

    protected override void OnFrame()
    {
        var time = (float)(Time.RealNow - _start);
        if (time >= Length)
            (_start, _next, time) = (Time.RealNow, 0, 0);
        for (; _next < Moments.Count && Moments[_next].At <= time; _next++)
            Moments[_next].Do();
        Move(time);
    }
}
