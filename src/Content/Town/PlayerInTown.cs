using Torvik.Places;
using Torvik.StandingStill;
using Torvik.Travel;

namespace Torvik.Content.Town;

/// <summary>What the player can do in town besides walking: open places by standing there, come home, rest.</summary>
internal static class PlayerInTown
{
    public static void Abilities(GameObject player)
    {
        player.Add(
            new PlayerUiTriggerInteractor
            {
                DefaultState = ScreenStates.Gameplay,
                FilmState = ScreenStates.Cutscene,
                WorkingOnStates = [ScreenStates.Gameplay],
                TimeToPopUp = .6f,
            }
        );
        player.Add(new TeleportTrigger());
        player.Add(new RestInTown());
    }
}
