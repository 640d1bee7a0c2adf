namespace Torvik.Combat;

/// <summary>Draws a line round everybody who is not on the local player's side.</summary>
public sealed class EnemyTeamOutliner : TeamChangeObserver
{
    public required MaterialOutliner Outliner { get; set; }

    protected override void OnTeamChanged(int team)
    {
        if (TeamManager.Instance.IsEnemyForLocalPlayer(team))
            Outliner.TurnOn();
        else
            Outliner.TurnOff();
    }
}
