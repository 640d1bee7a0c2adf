namespace Torvik.Hero.Reactions;

public static class PlayerFrost
{
    extension(PlayerFacade player)
    {
        /// <summary>Counts the touches of frost.</summary>
        public PlayerFreezeHandler FreezeHandler => player.GetInChildren<PlayerFreezeHandler>()!;
    }
}
