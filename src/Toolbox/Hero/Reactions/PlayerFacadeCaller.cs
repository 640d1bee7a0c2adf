namespace Torvik.Hero.Reactions;

/// <summary>
/// Lets events of a scene switch the stick of this game's player off and on. The player goes on striking meanwhile.
/// </summary>
public static class PlayerFacadeCaller
{
    public static void DisableJoystick() => PlayerFacade.Instance?.DisableJoystick();

    public static void EnableJoystick() => PlayerFacade.Instance?.EnableJoystick();
}
