namespace Oskel;

internal interface ISoundPlayerConfigurator
{
    /// <summary>Fails for a source that is not in use.</summary>
    ISoundPlayer GetPlayerFor(IInternalSoundSource source);

    IEnumerable<ISoundPlayer> GetAllPlayers();
}
