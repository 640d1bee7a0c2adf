namespace Velmora;

/// <summary>Whatever has grown or shrunk meanwhile has its size again the next time that it is shown.</summary>
public sealed class ResetScaleOnDisable : Component
{
    private Vector3 _scale;

    protected override void OnEnable() => _scale = Transform.LocalScale;

    protected override void OnDisable() => Transform.LocalScale = _scale;
}
