using Torvik.Caves;
using Torvik.Content.Town;
using Torvik.DevTools;
using Torvik.Hero;
using Torvik.Places;

namespace Torvik.Content.Guidance.Tests;

internal static class FirstDay
{
    /// <summary>A new player who puts the letter away at once and stands before the first rocks, free to go.</summary>
    public static void BeginFirstDay(this TestGame game)
    {
        game.Game.Scenes.Load(MainScene.Key);
        game.WaitFor(() => CaveTrigger.IsPlayerInCave && !CaveLoader.IsLoading);
        game.WaitFor(() =>
        {
            game.Press(Key.Enter);
            return !InputState.Current.IsChoosing
                && ScreenStates.Gameplay.IsActive
                && !PlayerFacade.Instance!.Control.IsLocked;
        });
    }

    /// <summary>To the door of a floor, also of one that the player has not opened.</summary>
    public static CaveModel GoToFloor(this TestGame game, int floor)
    {
        AdminOptions.SelectCave(floor);
        AdminOptions.SpawnCave();
        game.WaitFor(() => CaveLoader.CurrentSettings?.CaveLevel == floor && !CaveLoader.IsLoading, limit: 30);
        return CaveLoader.LoadedCave!;
    }
}
