namespace Torvik.Combat;

/// <summary>Lets parts of the object shine in the colour of its team.</summary>
public sealed class TeamMaterialColorChanger : TeamChangeObserver
{
    public IReadOnlyList<MeshRenderer> Renderers { get; set; } = [];

    protected override void OnTeamChanged(int team)
    {
        foreach (var renderer in Renderers)
            (renderer.Surface ??= new Surface()).Emission = ColorOf(team);
    }
}
