using System.IO.Compression;
using System.Text;

namespace Orlith;

/// <summary>
/// Loads the packaged configuration and changes it by patches. The last permanent patch is stored and applied at every
/// start of the same build. A new one replaces it and adds nothing to it.
/// </summary>
public static class ConfigTools
{
    public const string RelativeConfigPath = "Core/config.json";

    /// <summary>The same document compressed with GZip, for builds that contain it in this form.</summary>
    public const string RelativeCompressedConfigPath = "Core/compressed_config.bytes";

    private const string LastPatchFilename = "lastPatch.json";
    private const string LastPatchIdKey = "Core_LastPatchId";
    private const string PatchedConfigHashKey = "Core_PatchedConfigHash";

    private static readonly PerGame<PackagedConfig> Packaged = new(() => new(LoadConfigText()));

    /// <summary>The patches that count until the game ends.</summary>
    private static readonly PerGame<List<string>> Passing = new(() => []);

    private sealed record PackagedConfig(string Text)
    {
        public string Hash { get; } = Md5.Of(Text);

        public PropertyTree Parse() => Json.GetPropertyTreeFromJson(Text);
    }

    private static string LastPatchPath => Path.Combine(Application.Folders.Persistent, LastPatchFilename);

    /// <summary>The packaged document with the stored patch on it.</summary>
    /// <exception cref="InvalidJsonFormatException">The packaged document is damaged.</exception>
    public static Config LoadConfig()
    {
        var config = LoadPackagedConfig();
        if (StoredPatch() is { } patch)
            config.Update(patch);
        return config;
    }

    /// <summary>Changes the running configuration.</summary>
    /// <param name="permanent">
    /// True if it also counts at the coming starts, until another patch or another build.
    /// </param>
    /// <returns>False if the text is malformed; nothing has changed then.</returns>
    public static bool ApplyPatch(string patchText, bool permanent)
    {
        var id = Md5.Of(patchText);
        var stored = StoredPatch();
        if (stored != null && Preferences.GetString(LastPatchIdKey) == id)
        {
            Log.Info("New patch is identical to currently applied one");
            return true;
        }

        PropertyTree patch;
        try
        {
            patch = Json.GetPropertyTreeFromJson(patchText);
        }
        catch (InvalidJsonFormatException error)
        {
            Log.ErrorFormat("Unable to apply patch. Invalid json format. Details in exception:\n{0}", error);
            return false;
        }

        if (permanent)
            Store(patchText, id);
        else
            Passing.Value.Add(patchText);
        if (stored == null)
        {
            Core.Config.Update(patch);
            return true;
        }

        // Values that the stored patch changed and the new one doesn't get their packaged value back.
        var document = Packaged.Value.Parse();
        foreach (var passing in Passing.Value)
            document.Update(Json.GetPropertyTreeFromJson(passing));
        document.Update(patch);
        Core.Config.Become(document);
        return true;
    }

    /// <summary>The hash of the packaged document. It tells apart builds whose settings differ.</summary>
    public static string GetConfigHash() => Packaged.Value.Hash;

    /// <summary>The packaged document as text; empty if there is none.</summary>
    /// <param name="checkStreamingAssets">True to read a file below "StreamingAssets" beside the program first.</param>
    public static string LoadConfigText(bool checkStreamingAssets = false)
    {
        var installed = Path.Combine(AppContext.BaseDirectory, "StreamingAssets", RelativeConfigPath);
        var text =
            checkStreamingAssets && File.Exists(installed)
                ? File.ReadAllText(installed)
                : Registry.ReadPackedText(RelativeConfigPath) ?? ReadCompressed();
        if (string.IsNullOrEmpty(text))
            Log.Warning("Local config not found");
        return text ?? "";
    }

    public static void DeleteLastConfigPatch()
    {
        SafeFile.Delete(LastPatchPath);
        Preferences.SetString(LastPatchIdKey, "");
    }

    /// <summary>The document as it was shipped.</summary>
    internal static Config LoadPackagedConfig() => new(Packaged.Value.Parse());

    internal static void UsePackagedText(string text) => Packaged.Value = new(text);

    private static string? ReadCompressed()
    {
        using var packed = Registry.OpenPacked(RelativeCompressedConfigPath);
        return packed == null ? null : new StreamReader(new GZipStream(packed, CompressionMode.Decompress)).ReadToEnd();
    }

    /// <summary>The stored patch that counts now.</summary>
    /// <returns>The patch; null if there is none, or if it belongs to another build or is damaged.</returns>
    public static string? ReadLastPatch()
    {
        if (Preferences.GetString(PatchedConfigHashKey) != Packaged.Value.Hash)
            return null;

        var file = SafeFile.Read(LastPatchPath);
        if (file.Problem != null)
            Log.Warning(file.Problem);
        if (file.Bytes == null)
            return null;

        var text = Encoding.UTF8.GetString(file.Bytes);
        // If the program is killed between the two writes, the file of one patch has the id of another. The next fetch
        // brings it again.
        return Md5.Of(text) == Preferences.GetString(LastPatchIdKey) ? text : null;
    }

    private static PropertyTree? StoredPatch() =>
        ReadLastPatch() is { } text ? Json.GetPropertyTreeFromJson(text) : null;

    private static void Store(string patchText, string id)
    {
        try
        {
            SafeFile.Write(LastPatchPath, Encoding.UTF8.GetBytes(patchText));
            Preferences.SetString(LastPatchIdKey, id);
            Preferences.SetString(PatchedConfigHashKey, Packaged.Value.Hash);
            Preferences.Save();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error("Could not save patch on the disk because of I/O Exception");
        }
    }
}
