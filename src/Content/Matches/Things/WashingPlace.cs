using Torvik.Combat;

namespace Torvik.Content.Matches;

/// <summary>Shows whose washing hangs at a place, and how far somebody else is with taking it down.</summary>
public sealed class WashingPlace : TeamChangeObserver
{
    private static readonly Color Nobodys = Color.Hex(0xC9C4CE);

    private Color _owner = Nobodys;
    private Color _taker = Nobodys;
    private float _taken;

    /// <summary>One for each level.</summary>
    public required IReadOnlyList<MeshRenderer> Washing { get; init; }

    /// <summary>Round the place, in the order in which they change hands.</summary>
    public required IReadOnlyList<MeshRenderer> Stones { get; init; }

    /// <param name="taken">0 to 1.</param>
    public void ShowProgress(int team, float taken)
    {
        (_taker, _taken) = (ColorOf(team), taken);
        ShowStones();
    }

    protected override void OnTeamChanged(int team)
    {
        var isSomebodys = team != TeamManager.NeutralTeam;
        (_owner, _taken) = (isSomebodys ? ColorOf(team) : Nobodys, 0);
        foreach (var washing in Washing)
        {
            washing.Enabled = isSomebodys;
            washing.Tint = _owner;
        }
        ShowStones();
    }

    private void ShowStones()
    {
        for (var i = 0; i < Stones.Count; i++)
            Stones[i].Tint = i < _taken * Stones.Count ? _taker : _owner;
    }
}
