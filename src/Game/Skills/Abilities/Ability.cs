namespace Torvik.Skills;

/// <summary>What a skill lets loose. Its object comes from a pool, and finds its way back by itself.</summary>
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
