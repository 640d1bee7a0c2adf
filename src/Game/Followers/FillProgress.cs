namespace Torvik.Followers;

/// <summary>Fills a bar by how far an object has come from a start to an end.</summary>
public sealed class FillProgress : Component
{
    public required Image Img { get; init; }

    [Runtime]
    public Transform? Start { get; set; }

    [Runtime]
    public Transform? End { get; set; }

    /// <summary>The object that moves from one to the other.</summary>
    [Runtime]
    public Transform? Target { get; set; }

    protected override void OnFrame()
    {
        if (!Start.Exists() || !End.Exists() || !Target.Exists())
            return;
        var left = Vector3.Distance(Target.Position, End.Position) / Vector3.Distance(Start.Position, End.Position);
        Img.Amount = Math.Clamp(1 - left, 0, 1);
    }
}
