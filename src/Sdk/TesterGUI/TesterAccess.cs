using System.Security.Cryptography;
using System.Text;
using Orlith.Firebase;

namespace Orlith.TesterGUI;

/// <summary>
/// The lock of all tools for testers. A developer's start opens it; otherwise the password does, which only the remote
/// values know. Without one it stays shut.
/// </summary>
public static class TesterAccess
{
    public const string PasswordKey = "debug_password";

    private static readonly PerGame<bool> Opened = new();

    public static bool IsOpen => Opened.Value;

    public static bool HasPassword => Password.Length > 0;

    private static string Password =>
        Core.GetService<IFirebaseRemoteConfigService>() is { } remote
        && remote.RemoteConfig.TryGetValue(PasswordKey, out var password)
            ? password
            : "";

    public static void Open() => Opened.Value = true;

    /// <returns>Whether it is open now.</returns>
    public static bool TryOpen(string typed)
    {
        if (HasPassword && CryptographicOperations.FixedTimeEquals(Bytes(typed), Bytes(Password)))
            Open();
        return IsOpen;
    }

    private static byte[] Bytes(string text) => Encoding.UTF8.GetBytes(text);
}
