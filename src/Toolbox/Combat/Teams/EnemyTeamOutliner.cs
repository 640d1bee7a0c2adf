namespace Torvik.Combat;

/// <summary>Draws a line round each character that is not in the local player's team.</summary>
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
