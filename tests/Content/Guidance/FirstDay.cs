using Torvik.Caves;
using Torvik.Content.Town;
using Torvik.DevTools;
using Torvik.Hero;
using Torvik.Places;

namespace Torvik.Content.Guidance.Tests;

internal static class FirstDay
{
    /// <summary>
    /// Begins with a new player who puts the letter away at once and stands in front of the first rocks, free to go.
    /// </summary>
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

    /// <summary>Takes the player to the door of a floor, even if he has not opened it.</summary>
    public static CaveModel GoToFloor(this TestGame game, int floor)
    {
        AdminOptions.SelectCave(floor);
        AdminOptions.SpawnCave();
        game.WaitFor(() => CaveLoader.CurrentSettings?.CaveLevel == floor && !CaveLoader.IsLoading, limit: 30);
        return CaveLoader.LoadedCave!;
    }
}
