namespace Torvik.Hero.Reactions;

public static class PlayerFrost
{
    extension(PlayerFacade player)
    {
        /// <summary>Where frost adds up.</summary>
        public PlayerFreezeHandler FreezeHandler => player.GetInChildren<PlayerFreezeHandler>()!;
    }
}
