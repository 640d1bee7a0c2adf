namespace Torvik.Combat;

/// <summary>A boss that is introduced before it fights.</summary>
public interface IBossIntro
{
    bool IsCutsceneDone { get; }
}
