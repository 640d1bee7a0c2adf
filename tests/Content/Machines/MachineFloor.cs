using Torvik.Content.Hero;
using Torvik.Enemies.Zones;
using Torvik.Guidance;
using Torvik.Hero;
using Torvik.StandingStill;
using Torvik.Ui;

namespace Torvik.Content.Machines.Tests;

/// <summary>A floor with its machines but, if the test doesn't ask for it, without its staff.</summary>
internal static class MachineFloor
{
    public static PlayerFacade Player => PlayerFacade.Instance!;

    public static T Find<T>(TestGame game, string name)
        where T : Component => game.Game.Scenes.FindAll<T>().Single(machine => machine.Name == name);

    public static bool LeadsTo(UiTrigger ring) =>
        Goal.Next(Player.Transform.Position, reach: 200) is { } goal
        && Vectors.FlatDistance(goal.Place, ring.Transform.Position) < .1f;

    public static TestGame Enter(Template cave, bool isStaffed = false)
    {
        var game = new TestGame();
        game.Add(new UiAnimStateMachine { InitState = ScreenStates.Gameplay });
        game.Add(cave());
        game.Add(Players.Player());
        game.RunFor(.4f);
        // The staff must not disturb the test. Traps hurt all the same.
        if (!isStaffed)
            foreach (var camp in game.Game.Scenes.FindAll<CombatZone>())
                camp.GameObject.Active = false;
        return game;
    }
}
