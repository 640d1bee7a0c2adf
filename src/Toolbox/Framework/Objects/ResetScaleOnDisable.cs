namespace Velmora;

/// <summary>Gives its object the old size back when it is hidden, in case it has grown or shrunk.</summary>
public sealed class ResetScaleOnDisable : Component
{
    private Vector3 _scale;

    protected override void OnEnable() => _scale = Transform.LocalScale;

    protected override void OnDisable() => Transform.LocalScale = _scale;
}
