using Orlith.CloudSave;
using Orlith.Serialization;

namespace Velmora;

/// <summary>Which side goes on when the cloud and this device hold different progress.</summary>
public enum SaveMergeSource
{
    Cloud,
    Local,
}

/// <summary>Asks which side goes on. Only the first answer counts.</summary>
public delegate void SaveMergeResolver(SaveMergeContext context, Action<SaveMergeSource> answer);

/// <summary>Both sides' values, for the choice between them.</summary>
public sealed class SaveMergeContext
{
    private readonly ICloudSaveService _cloud;

    internal SaveMergeContext(
        ICloudSaveService cloud,
        IReadOnlyCollection<string> cloudKeys,
        IReadOnlyCollection<string> localKeys
    )
    {
        _cloud = cloud;
        CloudKeys = cloudKeys;
        LocalKeys = localKeys;
    }

    public IReadOnlyCollection<string> CloudKeys { get; }

    public IReadOnlyCollection<string> LocalKeys { get; }

    public int ReadCloudInt(string key, int defaultValue) => ReadCloud(key, defaultValue);

    public string ReadCloudString(string key, string defaultValue) => ReadCloud(key, defaultValue);

    public int ReadLocalInt(string key, int defaultValue) => ReadLocal(key, defaultValue);

    public string ReadLocalString(string key, string defaultValue) => ReadLocal(key, defaultValue);

    public T ReadLocal<T>(string key, T defaultValue) => DeviceFormat.Read(key, defaultValue);

    /// <returns>The value; the default also for one that can't be read.</returns>
    public T ReadCloud<T>(string key, T defaultValue)
    {
        var bytes = _cloud.GetBytes(key);
        try
        {
            return bytes.Length == 0 ? defaultValue : BinarySerializer.Deserialize<T>(bytes) ?? defaultValue;
        }
        catch (InvalidDataException)
        {
            return defaultValue;
        }
    }
}
