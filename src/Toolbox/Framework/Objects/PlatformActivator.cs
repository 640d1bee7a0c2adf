using Device;

namespace Velmora;

/// <summary>Keeps its object only on some kinds of phones. On the others it is destroyed when it starts.</summary>
public class PlatformActivator : Component
{
    private bool _checkedActivation;

    public bool IOS { get; set; } = true;

    /// <summary>Whether the object stays on all phones without Apple's store.</summary>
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
