/*
 * Extends the manager with access to players, source use and routines.
 */
namespace Oskel;

internal interface IInternalSoundsManager : ISoundsManager
{
    ISoundPlayerConfigurator GetPlayerConfigurator();

    ISoundUser GetSoundUser();

    ICoroutineRunner GetCoroutineRunner();
}
