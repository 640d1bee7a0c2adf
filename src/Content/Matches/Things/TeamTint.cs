using Torvik.Combat;

namespace Torvik.Content.Matches;

/// <summary>Paints everything on its object that takes a tint in the colour of the object's side.</summary>
public sealed class TeamTint : TeamChangeObserver
{
    public required IReadOnlyList<MeshRenderer> Renderers { get; init; }

    protected override void OnTeamChanged(int team)
    {
        foreach (var renderer in Renderers)
            renderer.Tint = ColorOf(team);
    }
}
