using System.Diagnostics.CodeAnalysis;
using System.Text.Json;
using Torvik.Mining;

namespace Torvik.Multiplayer;

/// <summary>
/// The match from which a player was lost, or that he wants to play again, with what he has earned there.
/// </summary>
public sealed class SavedSession
{
    public const string SaveId = "multiplayer_saved_session";
    public const string PickaxeId = "multiplayer_saved_session_pickaxe_level";
    public const string WeaponId = "multiplayer_saved_session_weapon_level";
    public const string BackpackId = "multiplayer_saved_session_backpack_level";
    public const string AcquiredCurrencyId = "multiplayer_saved_session_acquired_currency";

    /// <summary>The key of the ore on his back. The backpack itself writes and reads it.</summary>
    public const string OreId = "multiplayer_saved_session_ore";

    private int _pickaxeLevel = Property(PickaxeId, 1).Value;
    private int _weaponLevel = Property(WeaponId, 1).Value;
    private int _backpackLevel = Property(BackpackId, 1).Value;
    private int _acquiredCurrency = Property(AcquiredCurrencyId, 0).Value;

    public string SessionName { get; init; } = "";

    /// <summary>The id of the mode.</summary>
    public string ConfigID { get; init; } = "";

    /// <summary>True if the next entry costs nothing.</summary>
    public bool IsFree { get; init; } = true;

    /// <summary>The tickets that were taken for it; null for the free match.</summary>
    public int? Price { get; init; } = 0;

    /// <summary>The number of players who have agreed to play again; 0 for as many as there are places.</summary>
    public int Players { get; init; }

    public int PickaxeLevel
    {
        get => _pickaxeLevel;
        set => Property(PickaxeId, 1).Value = _pickaxeLevel = value;
    }

    public int WeaponLevel
    {
        get => _weaponLevel;
        set => Property(WeaponId, 1).Value = _weaponLevel = value;
    }

    public int BackpackLevel
    {
        get => _backpackLevel;
        set => Property(BackpackId, 1).Value = _backpackLevel = value;
    }

    public int AcquiredCurrency
    {
        get => _acquiredCurrency;
        set => Property(AcquiredCurrencyId, 0).Value = _acquiredCurrency = value;
    }

    /// <summary>True if the player will be led to a match as soon as the town is loaded.</summary>
    public static bool IsThere => Property(SaveId, "").Value != "";

    public static bool TryLoading([NotNullWhen(true)] out SavedSession? session)
    {
        session = null;
        var saved = Property(SaveId, "").Value;
        if (saved == "")
            return false;
        try
        {
            if (JsonSerializer.Deserialize<Entry>(saved) is not { SessionName: not null, ConfigID: not null } entry)
                throw new JsonException("It names no match.");
            session = new()
            {
                SessionName = entry.SessionName,
                ConfigID = entry.ConfigID,
                IsFree = entry.IsFree,
                Price = entry.Price,
                Players = entry.Players,
            };
            return true;
        }
        catch (JsonException error)
        {
            GameLog.Current.Warning($"The last match can't be read, so there is no way back into it: {error.Message}");
            DeleteSave();
            return false;
        }
    }

    public static void DeleteSave()
    {
        foreach (var key in (ReadOnlySpan<string>)[SaveId, PickaxeId, WeaponId, BackpackId, AcquiredCurrencyId, OreId])
            DataSaveManager.Instance.DeleteProperty(key);
    }

    /// <summary>
    /// Empties the ore. The backpack already holds this record, so it has to be the same one and not a new one.
    /// </summary>
    public static void ForgetOre() => Property(OreId, new BackpackData()).Value = new();

    public void Save() =>
        Property(SaveId, "").Value = JsonSerializer.Serialize(new Entry(SessionName, ConfigID, IsFree, Price, Players));

    private static IDataProperty<T> Property<T>(string key, T initial) =>
        DataSaveManager.Instance.GetProperty(key, initial);

    /// <param name="Price">
    /// Older versions didn't note it. A player who was lost from a match there gets the free one again.
    /// </param>
    private sealed record Entry(
        string SessionName = "",
        string ConfigID = "",
        bool IsFree = true,
        int? Price = null,
        int Players = 0
    );
}
