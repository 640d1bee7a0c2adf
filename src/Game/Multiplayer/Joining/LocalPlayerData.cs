using System.Globalization;
using Torvik.Items;

namespace Torvik.Multiplayer;

/// <summary>What the others in a match see of this game's player. It is saved on this machine.</summary>
public static class LocalPlayerData
{
    public const string NicknameKey = "multiplayer_nick_name_key";
    public const string AvatarKey = "multiplayer_avatar_key";
    public const string InventoryKey = "multiplayer_inventory_key";

    private const int MostNumbers = 9999;

    /// <summary>The player's name. It is never empty: a player without one gets one, and keeps it.</summary>
    public static string NickName
    {
        get
        {
            var name = PlayerName.Clean(Preferences.GetString(NicknameKey));
            if (name == "")
                SaveNickName(name = GetRandomNickName());
            return name;
        }
    }

    /// <summary>The number of the player's picture.</summary>
    public static int Avatar
    {
        get => Math.Max(0, Preferences.GetInt(AvatarKey));
        set => Preferences.SetInt(AvatarKey, Math.Max(0, value));
    }

    /// <summary>
    /// The ids of what the player wears, separated by semicolons; empty until they are saved for the first time.
    /// </summary>
    public static string InventoryData => Preferences.GetString(InventoryKey);

    public static string GetRandomNickName() =>
        string.Create(CultureInfo.InvariantCulture, $"Player {Dice.Range(0, MostNumbers):0000}");

    /// <param name="name">The new name; empty for one that is drawn.</param>
    public static void SaveNickName(string name)
    {
        var clean = PlayerName.Clean(name);
        Preferences.SetString(NicknameKey, clean == "" ? GetRandomNickName() : clean);
        Preferences.Save();
    }

    public static void SaveAvatar(int avatar)
    {
        Avatar = avatar;
        Preferences.Save();
    }

    public static void SaveInventory(IEnumerable<InventoryItemSlot> slots) =>
        SaveInventory(string.Join(';', slots.Select(static slot => slot.ItemId)));

    public static void SaveInventory(string items)
    {
        Preferences.SetString(InventoryKey, items);
        Preferences.Save();
    }
}
