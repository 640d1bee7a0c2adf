namespace Torvik.States;

/// <summary>What the game as a whole is doing.</summary>
public enum GameState
{
    ANY,
    LAUNCH,
    GAMEPLAY,
    PAUSE,
    REVIVE,
    RESUME,
    SELECT_SKILL,
    PRE_TAP_TO_PLAY,
    GAME_OVER,
    DEBUG_PANEL,
    LOADING,
    MAIN_MENU,
    CRATE,
}
