namespace Torvik.Hero.Reactions;

/// <summary>Lets events of a scene take the stick away from this game's player. It strikes on meanwhile.</summary>
public static class PlayerFacadeCaller
{
    public static void DisableJoystick() => PlayerFacade.Instance?.DisableJoystick();

    public static void EnableJoystick() => PlayerFacade.Instance?.EnableJoystick();
}
