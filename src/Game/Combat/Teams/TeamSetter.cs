namespace Torvik.Combat;

/// <summary>Puts a character on a side.</summary>
public static class TeamSetter
{
    /// <summary>
    /// Puts a character on a team. Everything with which it hits and finds targets ignores that team.
    /// </summary>
    public static void Set(GameObject character, int team)
    {
        foreach (var filter in character.GetAllInChildren<GameObjectIgnoreTeamFilter>(inactive: true))
        {
            filter.OverrideIgnoreTeams([team]);
            // It may have found members of that team before it belonged there.
            if (filter.Get<TriggerDetector>() is { } eyes)
                foreach (var found in eyes.AllDetected.Where(found => !filter.IsPassing(found.GameObject)).ToList())
                    eyes.Remove(found);
        }
        (character.Get<TeamMember>() ?? character.Add<TeamMember>()).ChangeTeam(team);
    }
}
