namespace Torvik.Skills;

/// <summary>
/// A small stage far away from everything, on which the player sees what a skill does before he buys it.
/// </summary>
public sealed class SkillStage : MonoSingleton<SkillStage>
{
    private const int Width = 560;
    private const int Height = 310;

    private GameObject? _film;
    private RenderTexture? _picture;

    /// <summary>The camera that sees the stage. It is switched off while nobody looks.</summary>
    public required Camera Camera { get; init; }

    /// <summary>Objects with a <see cref="SkillFilm"/>, by their skills.</summary>
    public required IReadOnlyDictionary<string, Template> Films { get; init; }

    /// <returns>The picture of the film; null if there is no film of the skill.</returns>
    public RenderTexture? Play(string skill)
    {
        Stop();
        if (!Films.TryGetValue(skill, out var film))
            return null;
        _picture ??= new RenderTexture("Skill film", Width, Height);
        _film = film.Spawn(GameObject, Transform.Position);
        Camera.Target = _picture;
        Camera.GameObject.Active = true;
        return _picture;
    }

    public void Stop()
    {
        _film.OrNull()?.Destroy();
        _film = null;
        Camera.GameObject.Active = false;
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        _picture?.Release();
    }
}
