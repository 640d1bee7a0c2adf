namespace Oskel;

internal interface ISoundPlayerConfigurator
{
    /// <summary>The player of a source. This fails for a source that is not in use.</summary>
    ISoundPlayer GetPlayerFor(IInternalSoundSource source);

    IEnumerable<ISoundPlayer> GetAllPlayers();
}
