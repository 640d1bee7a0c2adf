using Torvik.Combat;
using Torvik.Multiplayer;

namespace Torvik.Content.Matches;

/// <summary>Shows whose washing hangs at a place, and how far the other side is with taking it down.</summary>
public sealed class WashingPlace : TeamChangeObserver
{
    private static readonly Color Nobodys = Color.Hex(0xC9C4CE);

    private CaptureSystemFacade _place = null!;
    private Color _owner = Nobodys;
    private float _taken;

    /// <summary>The washing, one renderer for each level.</summary>
    public required IReadOnlyList<MeshRenderer> Washing { get; init; }

    /// <summary>The stones round the place, in the order in which they change hands.</summary>
    public required IReadOnlyList<MeshRenderer> Stones { get; init; }

    protected override void OnCreate()
    {
        base.OnCreate();
        _place = Need<CaptureSystemFacade>();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (_taken == _place.Progress)
            return;

        _taken = _place.Progress;
        ShowStones();
    }

    protected override void OnTeamChanged(int team)
    {
        var isSomebodys = team != TeamManager.NeutralTeam;
        _owner = isSomebodys ? ColorOf(team) : Nobodys;
        foreach (var washing in Washing)
        {
            washing.Enabled = isSomebodys;
            washing.Tint = _owner;
        }
        ShowStones();
    }

    private void ShowStones()
    {
        var taker = _taken > 0 ? ColorOf(_place.Taker) : _owner;
        for (var i = 0; i < Stones.Count; i++)
            Stones[i].Tint = i < _taken * Stones.Count ? taker : _owner;
    }
}
