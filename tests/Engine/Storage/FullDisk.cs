namespace Engine.Tests;

/// <summary>While it lasts, writing a safe file that is already there meets a disk without room.</summary>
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
