namespace Engine.Tests;

/// <summary>As long as it exists, writing over an existing safe file fails, as with a full disk.</summary>
internal sealed class FullDisk : IDisposable
{
    private readonly string _link;

    public FullDisk(string path)
    {
        _link = path + ".new";
        File.CreateSymbolicLink(_link, "/dev/full");
    }

    public void Dispose() => File.Delete(_link);
}
