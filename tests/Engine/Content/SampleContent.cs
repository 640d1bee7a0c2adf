/*
 * Supplies the assets, templates and scene parts that the content tests look up by name. The
 * methods marked InScene together make up the scenes Town, Yard and Ruins, across two classes in
 * the case of Town, and the asset and component classes record what happens to them so that a test
 * can read it later.
 */
using System.Runtime.CompilerServices;

namespace Engine.Tests;

[Content]
public static class SampleContent
{
    public static SampleAsset First =>
        Assets.Asset<SampleAsset>(asset =>
        {
            asset.Id = "1";
            asset.Next = Second;
        });

    [Key("Configs/Second")]
    public static SampleAsset Second =>
        Assets.Asset<SampleAsset>(asset =>
        {
            asset.Id = "2";
            asset.Next = First;
        });

    public static GameObject Lamp() => new() { new SampleLamp { Label = "template" } };

    public static GameObject Broken() => throw new InvalidOperationException("no glass");

    [InScene("Town")]
    public static IEnumerable<GameObject> Houses()
    {
        for (int i = 1; i <= 3; i++)
            yield return new GameObject($"House {i}");
    }

    /// <summary>
    /// The order of -1 puts the square before the other roots of the town, whose methods give no
    /// order.
    /// </summary>
    [InScene("Town", order: -1)]
    public static GameObject Square() => new("Square") { new GameObject("Post") { new SampleLamp() } };

    /// <summary>
    /// Adds no root but links two of them: the path starts at a root, Bridge, which another class
    /// supplies.
    /// </summary>
    [InScene("Town")]
    public static void Join(SceneParts parts) => parts.Get<SampleLamp>().LightsUp = parts.Get("Bridge/Rail");

    /// <summary>
    /// Fails after its first root, so the scene has both a finished wall and an error to deal with.
    /// </summary>
    [InScene("Ruins")]
    public static IEnumerable<GameObject> Walls()
    {
        yield return new GameObject("Wall");
        throw new InvalidOperationException("no stone");
    }

    [InScene("Ruins")]
    public static GameObject Ground() => new("Ground");

    /// <summary>
    /// Runs before other code of this module is used, so the registry knows these classes when a
    /// test asks for them.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => Registry.Use(typeof(SampleContent).Assembly);
}

/// <summary>Adds to a scene whose other roots are written in another class.</summary>
[Content]
public static class BridgeContent
{
    [InScene("Town")]
    public static GameObject Bridge() => new("Bridge") { new GameObject("Rail") };

    [InScene("Yard")]
    public static GameObject Fence() => new("Fence");

    public static GameObject Spark() => new("Spark");
}

/// <summary>Has a template with the same name as one of another class.</summary>
[Content]
public static class SmithyContent
{
    public static GameObject Spark() => new("Spark");
}

public sealed class SampleAsset : ConfigAsset
{
    public string Id = "";
    public SampleAsset? Next;

    [Runtime]
    public int Loads;

    [Runtime]
    public int Unloads;

    [Runtime]
    public string? NextIdAtLoad;

    public event Action? Changed;

    public void Change() => Changed?.Invoke();

    protected override void OnLoad()
    {
        Loads++;
        NextIdAtLoad = Next?.Id;
    }

    protected override void OnUnload() => Unloads++;
}

public sealed class SampleLamp : Component
{
    public string Label { get; set; } = "";

    public GameObject? LightsUp { get; set; }

    [Runtime]
    public bool KnewAtCreation { get; private set; }

    /// <summary>
    /// Taken at creation, so it is true only if LightsUp was set before that.
    /// </summary>
    protected override void OnCreate() => KnewAtCreation = LightsUp.Exists();
}
