namespace Engine.Desktop;

/// <summary>
/// Remembers what the last picture of the window shows. If the next one would look the same, it need not be drawn.
/// </summary>
internal sealed class StillWorld
{
    private (Matrix4x4 Place, float Fov, float FlatSize, SceneLook Look, Vector2 Pixels, Quality Quality)? _last;

    /// <param name="isComplete">True if nothing was missing in the last picture.</param>
    /// <returns>Whether the last picture can be shown again.</returns>
    public bool Keeps(Camera camera, SceneLook look, Vector2 pixels, bool isComplete)
    {
        var now = (camera.Transform.ToWorld, camera.Fov, camera.FlatSize, look, pixels, Display.Current.Quality);
        var isSame = isComplete && _last == now;
        _last = now;
        return isSame;
    }

    public void Forget() => _last = null;
}
