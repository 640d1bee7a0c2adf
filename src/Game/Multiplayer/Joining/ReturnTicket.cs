using Sessions;

namespace Torvik.Multiplayer;

/// <summary>
/// The identity of the player in the last session: with it a game that was lost comes back as the same player. It is
/// saved on this machine.
/// </summary>
internal static class ReturnTicket
{
    private const string Key = "multiplayer_return";

    /// <returns>The request for that session. Null if there was none, or its session has another name.</returns>
    public static SessionRequest? Use(SessionRequest request, string sessionName)
    {
        if (
            Preferences.GetString(Key).Split('/') is not [var name, var token]
            || name != sessionName && sessionName != ""
        )
            return null;
        return request with { Name = name, Token = Convert.FromHexString(token) };
    }

    public static void Keep(SessionClient session)
    {
        Preferences.SetString(Key, $"{session.Name}/{Convert.ToHexString(session.Token)}");
        Preferences.Save();
    }

    /// <summary>Forgets the ticket, because nobody comes back to a match that is over.</summary>
    public static void Forget()
    {
        Preferences.Delete(Key);
        Preferences.Save();
    }
}
