using Velmora.SceneRestore;

namespace Torvik.DevTools.Testing;

/// <summary>Hangs on a hinge that can be torn off. When the scene is restored, so is the hinge.</summary>
public sealed class MendableHinge : Component, ISceneRestorable
{
    private HingeJointCopy _hinge = null!;

    public bool NeedsRestore => !_hinge.IsWhole;

    public void Restore() => _hinge.Restore();

    protected override void OnStart()
    {
        _hinge = new HingeJointCopy(Need<HingeJoint>());
        SceneRestorer.Instance?.Register(this);
    }

    protected override void OnDestroy() => SceneRestorer.Instance?.Unregister(this);
}
