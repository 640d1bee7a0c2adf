namespace Torvik.Skills;

/// <summary>
/// Shows the film of a skill while it is seen itself; if there is no film, it shows the skill's icon.
/// </summary>
public sealed class SkillFilmView : Component
{
    public required string Skill { get; init; }
    public required RawImage Picture { get; init; }
    public required GameObject Icon { get; init; }

    protected override void OnEnable()
    {
        Picture.Texture = SkillStage.Instance?.Play(Skill);
        Icon.Active = Picture.Texture is null;
    }

    protected override void OnDisable() => SkillStage.Instance?.Stop();
}
