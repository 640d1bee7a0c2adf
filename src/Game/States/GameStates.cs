namespace Torvik.States;

public static class GameStates
{
    /// <summary>
    /// True for a state that lies over the one before. What belongs to the state below stays as it is.
    /// </summary>
    public static bool ItIsPopupState(GameState state) => state == GameState.DEBUG_PANEL;

    public static bool ItIsPopupState(IReadOnlyList<GameState> states)
    {
        for (var i = 0; i < states.Count; i++)
            if (ItIsPopupState(states[i]))
                return true;
        return false;
    }
}
