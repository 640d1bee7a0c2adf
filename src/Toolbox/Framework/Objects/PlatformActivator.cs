using Device;

namespace Velmora;

/// <summary>For what only one kind of phone has: elsewhere its object is destroyed when it starts.</summary>
public class PlatformActivator : Component
{
    private bool _checkedActivation;

    public bool IOS { get; set; } = true;

    /// <summary>All that has no store of Apple's.</summary>
    public bool Android { get; set; } = true;

    public void CheckActivation()
    {
        if (_checkedActivation)
            return;

        _checkedActivation = true;
        if (!(Handset.Current.Store.Brand == StoreBrand.Apple ? IOS : Android))
            GameObject.Destroy();
    }

    protected override void OnStart() => CheckActivation();
}
