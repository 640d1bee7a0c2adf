namespace Torvik.Content.PlaceKit;

/// <summary>The light in which a scene begins.</summary>
public sealed class SceneLight : Component
{
    public required SceneLook Look { get; init; }

    protected override void OnEnable() => Looks.Base = Look;
}
