namespace Torvik.Skills;

/// <summary>The effect of a skill. Its object comes from a pool, and goes back there by itself.</summary>
public abstract class Ability : Component
{
    protected SkillCast Cast { get; private set; } = null!;

    public Signal WasCast { get; } = [];

    public void Begin(SkillCast cast)
    {
        Cast = cast;
        WasCast.Raise();
        OnCast();
    }

    protected abstract void OnCast();
}
