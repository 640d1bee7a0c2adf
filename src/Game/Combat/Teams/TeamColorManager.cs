namespace Torvik.Combat;

/// <summary>The colours of the sides.</summary>
public sealed class TeamColorManager : MonoSingleton<TeamColorManager>
{
    /// <summary>The local player's side in a match.</summary>
    public Color AllyColor { get; set; } = Color.White;
    public Color EnemyColor { get; set; } = Color.Hex(0xFF0000);
    public List<ColorTeamPair> Colors { get; set; } = [];

    public event Action? OnColorsChanged;

    /// <returns>The team's colour; white if it has none.</returns>
    public Color GetColorForTeam(int team)
    {
        var index = IndexOf(team);
        return index < 0 ? Color.White : Colors[index].Color;
    }

    public void OverrideTeamColor(int team, Color newColor)
    {
        var index = IndexOf(team);
        if (index < 0)
            Colors.Add(new ColorTeamPair(team, newColor));
        else
            Colors[index] = new ColorTeamPair(team, newColor);
        OnColorsChanged?.Invoke();
    }

    private int IndexOf(int team) => Colors.FindIndex(pair => pair.Team == team);
}

public readonly record struct ColorTeamPair(int Team, Color Color);
