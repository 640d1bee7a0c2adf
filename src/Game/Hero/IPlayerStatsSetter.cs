namespace Torvik.Hero;

/// <summary>Prepares a player for a match.</summary>
public interface IPlayerStatsSetter
{
    void Setup(PlayerFacade player);
}
