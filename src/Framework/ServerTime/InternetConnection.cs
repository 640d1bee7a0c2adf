using Device;

namespace Velmora;

public static class InternetConnection
{
    /// <summary>
    /// Tells in a later frame whether servers can be reached. If the check itself fails, the answer is no.
    /// </summary>
    public static async Task<bool> CheckInternetConnection()
    {
        try
        {
            return await Handset.Current.Reachability.CheckAsync();
        }
        catch (Exception error)
        {
            GameLog.Current.Warning($"The network can't be checked: {error.Message}");
            return false;
        }
    }
}
